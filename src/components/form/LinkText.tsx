/*
 * Draws an underlined text that acts as a link; color changes the letters, while the underline
 * keeps its own colour.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { colors } from '../../resources/colors';
import { Text } from '../Text';

type Props = { children: string; onPress: () => void; color?: string };

/** A text to press, with room around it for a finger in a glove. */
export const LinkText = ({ children, onPress, color = colors.brown }: Props) => (
  <TouchableOpacity accessibilityRole="link" style={styles.area} onPress={onPress}>
    <Text style={[styles.text, { color }]}>{children}</Text>
  </TouchableOpacity>
);

/**
 * The area is at least 48 high around letters of 16, so a press just beside them counts too.
 */
const styles = StyleSheet.create({
  area: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 6 },
  text: {
    fontFamily: 'Roboto-Medium',
    fontSize: 16,
    textAlign: 'center',
    textDecorationLine: 'underline',
    textDecorationColor: colors.yelow,
  },
});
