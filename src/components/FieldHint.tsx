import { StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';
import { FittedText } from './FittedText';

type Props = { children: string; isItalic?: boolean; style: ViewStyle };

/**
 * Says what an empty field is for. Lies over the field's own placeholder, which has a single line
 * that would cut off long words. That one is invisible and stays for screen readers.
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
