/*
 * Draws the user's e-mail address as a QR code, sized to fit the window, under a short
 * explanation. Without an address the explanation stands alone.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { userData$ } from '../../account/selectors';
import { ScreenFrame } from '../../components/ScreenFrame';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppSelector } from '../../store/hooks';

/** The user's e-mail address as a code, for scanners that read plain texts. */
const UserQrCode = () => {
  const { t } = useTranslation();
  // The 80 is the body's padding of 40 on both sides. A window of 400 by 800 gives min(320, 400) =
  // 320, and turned on its side min(720, 200) = 200, so the code still fits the height.
  const { width, height } = useWindowDimensions();
  const { email } = useAppSelector(userData$);
  return (
    <ScreenFrame bgFill title={t('userQr.title')}>
      <View style={styles.body}>
        <Text style={styles.info}>{t('userQr.info')}</Text>
        {email && (
          <QRCode
            value={email}
            size={Math.min(width - 80, height / 2)}
            color={colors.brown}
            backgroundColor={colors['light-grey2']}
          />
        )}
      </View>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  body: { alignItems: 'center', padding: 40, gap: 40 },
  info: { fontSize: 17, lineHeight: 24, textAlign: 'center', color: colors.brown },
});

export default UserQrCode;
