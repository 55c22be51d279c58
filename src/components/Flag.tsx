import { StyleSheet, View } from 'react-native';
import { colors } from '../resources/colors';
import { Text } from './Text';

type Props = { code?: string; size?: number };

const FIRST_LETTER = 0x1f1e6;

const toEmoji = (code: string) =>
  String.fromCodePoint(...[...code].map(letter => FIRST_LETTER + letter.charCodeAt(0) - 65));

/** A country's flag as a disc. */
export const Flag = ({ code = '', size = 35 }: Props) => (
  <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
    <Text style={{ fontSize: size * 0.7 }}>{/^[A-Z]{2}$/.test(code) ? toEmoji(code) : '?'}</Text>
  </View>
);

const styles = StyleSheet.create({
  disc: {
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors['light-grey'],
  },
});
