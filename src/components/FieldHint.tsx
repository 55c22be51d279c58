import { StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';
import { FittedText } from './FittedText';

type Props = { children: string; isItalic?: boolean; style: ViewStyle };

/**
 * What an empty field is for. It lies over the field's own placeholder, which is one line that long words
 * would be cut off, and which stays for screen readers, without a colour.
 */
export const FieldHint = ({ children, isItalic = false, style }: Props) => (
  <View aria-hidden style={[styles.place, style]}>
    <FittedText style={[styles.text, isItalic && { fontFamily: 'Roboto-Italic' }]}>
      {children}
    </FittedText>
  </View>
);

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  text: { textAlign: 'left', fontSize: 16, color: colors.grey },
});
