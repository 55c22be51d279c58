/*
 * Draws a QR code in a frame with a speech bubble below it that explains the code. The route's
 * parameters decide what is shown, and the user's own code fills in where they are missing. A link
 * to open, with LinkRows below it, appears only if a shareValue is given.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { userData$ } from '../../account/selectors';
import { followLink } from '../../components/followLink';
import { FormScroll } from '../../components/form/FormScroll';
import { ScreenFrame } from '../../components/ScreenFrame';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useParams } from '../../resources/navigation';
import { useAppSelector } from '../../store/hooks';
import { LinkRows } from '../components/LinkRows';
import { writePayload } from '../qrPayload';

/** Shows a code that others scan to join something; without parameters the user's own code. */
const QrCodeScreen = () => {
  const { t } = useTranslation();
  // The default gives writePayload a number while the store has no id yet.
  const { id = 0 } = useAppSelector(userData$);
  // Each default applies by itself and only to undefined. A caller that passes title and value but
  // no text still gets the user's own explanation, so a code for something else should bring all
  // three. The code holds value while the link holds shareValue, and nothing here keeps the two in
  // step.
  const {
    title = t('userQr.title'),
    text = t('userQr.info'),
    value = writePayload('user', id),
    shareValue,
  } = useParams<'QrCodeScreen'>();
  return (
    <ScreenFrame bgFill title={title}>
      <FormScroll>
        <View role="img" aria-label={title} style={styles.frame}>
          <QRCode value={value} size={190} />
        </View>
        <View>
          <View style={styles.pointer} />
          <View style={styles.bubble}>
            <Text style={styles.text}>{text}</Text>
          </View>
        </View>
        {shareValue && (
          <>
            <Pressable
              accessibilityRole="link"
              onPress={() => followLink({ type: 'url', value: shareValue })}
            >
              <Text style={styles.link}>{shareValue}</Text>
            </Pressable>
            <LinkRows link={shareValue} />
          </>
        )}
      </FormScroll>
    </ScreenFrame>
  );
};

/**
 * The frame measures 230 across: 190 for the code plus 10 of padding and 10 of border on either
 * side. The white padding gives scanners the blank margin they need. The pointer has no content;
 * its borders alone form a triangle 20 wide and 16 high, whose tip points up at the code because
 * the side borders are transparent.
 */
const styles = StyleSheet.create({
  frame: {
    alignSelf: 'center',
    marginTop: 40,
    padding: 10,
    borderWidth: 10,
    borderRadius: 5,
    borderColor: colors.yelow,
    backgroundColor: colors.white,
  },
  pointer: {
    alignSelf: 'center',
    borderLeftWidth: 10,
    borderRightWidth: 10,
    borderBottomWidth: 16,
    borderLeftColor: colors.transparent,
    borderRightColor: colors.transparent,
    borderBottomColor: colors.yelow,
  },
  bubble: {
    paddingVertical: 16,
    paddingHorizontal: 28,
    borderRadius: 40,
    backgroundColor: colors.yelow,
  },
  text: {
    fontFamily: 'Roboto-Medium',
    fontSize: 17,
    lineHeight: 23,
    textAlign: 'center',
    color: colors.white,
  },
  link: { fontSize: 17, textAlign: 'center', color: colors.orange, paddingVertical: 12 },
});

export default QrCodeScreen;
