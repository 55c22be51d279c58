/*
 * Shows a picture of the bar code, a title and two paragraphs in a dialog that holds no state of
 * its own: the parent opens it with `isVisible` and has to close it when `onConfirm` is called.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppModal } from '../../components/AppModal';
import { Button } from '../../components/Button';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';

type Props = { isVisible: boolean; onConfirm: () => void };

/** Explains where the bar code is and how to scan it. */
export const ScanQRCodeModal = ({ isVisible, onConfirm }: Props) => {
  const { t } = useTranslation();
  // The OK button and the dialog's own `onClose` share one callback, so `onConfirm` means "closed
  // in some way" and not that the user has agreed to anything.
  return (
    <AppModal label={t('howToScan1')} isVisible={isVisible} onClose={onConfirm}>
      <View style={styles.card}>
        <View style={styles.picture}>
          <Picture source={pictures.Barkcode} contentFit="contain" style={styles.code} />
        </View>
        <ScrollView bounces={false} contentContainerStyle={styles.texts}>
          <Text accessibilityRole="header" style={styles.title}>
            {t('howToScan1')}
          </Text>
          <Text style={styles.text}>{t('howToScan2')}</Text>
          <Text style={styles.text}>{t('howToScan3')}</Text>
        </ScrollView>
        <View style={styles.foot}>
          <Button onPress={onConfirm}>{t('ok')}</Button>
        </View>
      </View>
    </AppModal>
  );
};

/**
 * The card takes at most 90% of the height. When the texts don't fit, the `ScrollView` between
 * picture and foot is the part that shrinks and scrolls, so the OK button stays in reach with
 * large fonts or long translations.
 */
const styles = StyleSheet.create({
  card: {
    maxHeight: '90%',
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  picture: { alignItems: 'center', padding: 12, backgroundColor: colors.brown },
  code: { width: 200, height: 110 },
  texts: { padding: 24, gap: 16 },
  foot: { padding: 24, paddingTop: 0 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 20, textAlign: 'center', color: colors.brown },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.black },
});
