/*
 * Offers a public hunt to others as a QR code, as a link to copy and through the phone's share
 * dialog. All three are built from the `huntId` of the route, but the QR code holds the text from
 * `writePayload`, not the link. Nothing is loaded or stored here.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { setStringAsync } from 'expo-clipboard';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { APPLE_URL, BASE_URL, GOOGLE_URL } from '../../api/config';
import { followLink } from '../../components/followLink';
import { FormScroll } from '../../components/form/FormScroll';
import { RoundButton } from '../../components/RoundButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { Text } from '../../components/Text';
import { showSuccess } from '../../components/toast';
import { writePayload } from '../../contacts/qrPayload';
import { platformName } from '../../platform/platformName';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useParams } from '../../resources/navigation';

/** The ways in which others find a public hunt, to look on. */
const PublicHuntQrCode = () => {
  const { t } = useTranslation();
  // Limits the size of the code: the width less 80, but at most 400. A width of 390 gives 310, and
  // one of 1024 gives 400.
  const { width } = useWindowDimensions();
  const { huntId, name } = useParams<'PublicHuntQrCode'>();
  // No slash is added here, so `BASE_URL` has to end with one.
  const link = `${BASE_URL}hunt/${huntId}`;
  const copy = async () => {
    // Awaited, so that the message appears only after the clipboard has taken the link; if that
    // fails, no success is shown.
    await setStringAsync(link);
    showSuccess('hunt.public.linkCopied');
  };
  const shareLink = () => {
    // Goes by the phone of the person who shares, not of the one who receives: iOS gives the Apple
    // store, any other platform the Google one.
    const store = platformName() === 'ios' ? APPLE_URL : GOOGLE_URL;
    // The `link` in this text is the store's, for those who don't have the app yet, and `code` is
    // the hunt's number.
    const invitation = t('hunt.public.code.joinInfo', { code: huntId, link: store });
    const title = t('hunt.public.code.join', { name });
    // The link to the hunt follows the invitation directly, so any space or line break between
    // them has to come from the translation.
    followLink({ type: 'share', value: invitation + link, title });
  };
  return (
    <ScreenFrame bgFill title={t('hunt.public.code.title', { name })}>
      <FormScroll>
        <Text style={styles.text}>{t('hunt.public.code.info')}</Text>
        <View style={styles.code}>
          <QRCode
            value={writePayload('hunt_public', huntId)}
            size={Math.min(width - 80, 400)}
            color={colors.brown}
            backgroundColor={colors['light-grey2']}
          />
        </View>
        <Pressable accessibilityRole="button" style={styles.link} onPress={copy}>
          <Text style={[styles.text, { color: colors.yelow }]}>{link}</Text>
        </Pressable>
        <View style={styles.buttons}>
          <RoundButton label={t('button.share')} size={64} onPress={shareLink}>
            <MaterialCommunityIcons name="share-variant" size={32} color={colors.white} />
          </RoundButton>
          <RoundButton label={t('button.copy')} size={64} onPress={copy}>
            <MaterialCommunityIcons name="content-copy" size={32} color={colors.white} />
          </RoundButton>
        </View>
      </FormScroll>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  text: { fontSize: 17, lineHeight: 23, textAlign: 'center', color: colors.brown },
  code: { alignItems: 'center', paddingVertical: 12 },
  link: { minHeight: 48, justifyContent: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 32 },
});

export default PublicHuntQrCode;
