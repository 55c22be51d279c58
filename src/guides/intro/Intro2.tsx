/*
 * Shows a scrolling page about the location permission and leads to the request for it. Both
 * buttons open the same alert, and its one button runs the location step shared with Intro1, which
 * asks, stores the next slide and navigates. The link to the privacy policy stands apart from this
 * path.
 */
import { useEffect } from 'react';
import { Linking, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Button } from '../../components/Button';
import { CustomSafeAreaView, DarkStatusBar } from '../../components/CustomSafeAreaView';
import { Text } from '../../components/Text';
import { showAlert } from '../../platform/alert';
import { buildSetting } from '../../platform/buildSetting';
import { screen } from '../../platform/screen';
import { colors } from '../../resources/colors';
import { i18n, useTranslation } from '../../resources/i18n';
import { useLocationStep } from './Intro1';

const openPrivacyPolicy = () => {
  // The promise rejects when the address cannot be opened. A press handler has nobody to hand that
  // to, so it ends here and the page stays as it is.
  Linking.openURL(buildSetting('PRIVACY_URL')).catch(() => undefined);
};

/** Explains the location permission for all the time; no way leads here at present. */
const Intro2 = () => {
  const { t } = useTranslation();
  const askForLocation = useLocationStep();

  // Without braces, whatever the call returns becomes the effect's cleanup, so it has to be
  // nothing or a function.
  useEffect(() => screen.colourNavigationBar(colors.yelow), []);

  // The alert comes between the press and the request, so the user can read the message first. A
  // failed request is swallowed: the page stays and either button can be pressed again.
  const explain = () =>
    showAlert(t('intro.2.title'), t('intro.2.popupMessage'), [
      { text: t('button.continue'), onPress: () => askForLocation().catch(() => undefined) },
    ]);

  return (
    <CustomSafeAreaView style={{ backgroundColor: colors['light-grey2'] }}>
      <DarkStatusBar />
      <ScrollView contentContainerStyle={styles.content}>
        <Text accessibilityRole="header" style={styles.title}>
          {t('intro.2.title')}
        </Text>
        <View style={styles.card}>
          <Text style={styles.bold}>{t('intro.2.description1')}</Text>
          <Text style={styles.text}>{t('intro.2.description2')}</Text>
          <Text style={styles.small}>
            {t('intro.2.description3')}{' '}
            <Text accessibilityRole="link" style={styles.link} onPress={openPrivacyPolicy}>
              {t('privacyPolicy')}
            </Text>
          </Text>
          <TouchableOpacity accessibilityRole="button" style={styles.next} onPress={explain}>
            <Text style={styles.nextText}>{i18n.toCapitals(t('button.next'))}</Text>
          </TouchableOpacity>
        </View>
        <Button onPress={explain}>{t('button.continue')}</Button>
      </ScrollView>
    </CustomSafeAreaView>
  );
};

export default Intro2;

/**
 * `flexGrow` with centring puts short content in the middle of the screen, while content taller
 * than the screen still scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', padding: 20, gap: 20 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 24, textAlign: 'center', color: colors.yelow },
  card: { backgroundColor: colors.white, borderRadius: 20, padding: 24, gap: 14 },
  bold: { fontFamily: 'Roboto-Bold', fontSize: 16, color: colors.brown },
  text: { fontSize: 16, color: colors.brown },
  small: { fontSize: 13, color: colors.brown },
  link: { textDecorationLine: 'underline', fontSize: 13 },
  next: { alignSelf: 'flex-end', padding: 12 },
  nextText: { fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.yelow },
});
