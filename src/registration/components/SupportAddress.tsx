/*
 * Shows a translated request to contact support, and below it the address as a link.
 * `SUPPORT_EMAIL` is both the link's text and its target, so what is read and where the mail goes
 * can't drift apart.
 */
import { View } from 'react-native';
import { followLink } from '../../components/followLink';
import { LinkText } from '../../components/form/LinkText';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { SUPPORT_EMAIL } from '../settings';

/** Where to turn with a tracker that can't be registered. A press writes a mail. */
export const SupportAddress = () => {
  const { t } = useTranslation();
  return (
    <View style={{ alignItems: 'center' }}>
      <Text style={{ fontSize: 16, textAlign: 'center', color: colors.black }}>
        {t('pleaseContactSupport')}
      </Text>
      <LinkText onPress={() => followLink({ type: 'mail', value: SUPPORT_EMAIL })}>
        {SUPPORT_EMAIL}
      </LinkText>
    </View>
  );
};
