/*
 * Shows the privacy text in a scrolling frame, with a button that opens the contact address from
 * the build settings outside the app.
 */
import { Linking, ScrollView, StyleSheet } from 'react-native';
import { Button } from '../../components/Button';
import { column } from '../../components/column';
import { ScreenFrame } from '../../components/ScreenFrame';
import { Text } from '../../components/Text';
import { showAlert } from '../../platform/alert';
import { buildSetting } from '../../platform/buildSetting';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';

/** How the maker handles what the app knows of its users. */
const PrivacyAndTerms = () => {
  const { t } = useTranslation();
  const write = () => {
    // `openURL` returns a promise that rejects when nothing on the phone can open the address, for
    // example a mail link without a mail app. The catch turns this into an alert, as the press
    // would otherwise seem to do nothing.
    Linking.openURL(buildSetting('CONTACT_URL')).catch(() => showAlert(t('error')));
  };
  return (
    <ScreenFrame title={t('iap.privacy.privacyPolicyAndTerms')}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.text}>{t('iap.privacy.privacyText')}</Text>
        <Button onPress={write}>{t('iap.privacy.contactUs')}</Button>
      </ScrollView>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  content: { ...column, gap: 24, padding: 20, paddingBottom: 40 },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.brown },
});

export default PrivacyAndTerms;
