/*
 * Draws the block that lies behind a row, with a cross and a title at its right end. The whole
 * block takes the press, not just the column with the cross.
 */
import { Pressable, type PressableProps, StyleSheet, View } from 'react-native';
import { colors } from '../resources/colors';
import { images } from '../resources/images';
import { Text } from './Text';

/** How far a row opens to uncover the action behind it. */
export const ROW_BACK_WIDTH = 70;

type Props = Pick<PressableProps, 'onFocus' | 'onBlur'> & { title?: string; onPress?: () => void };

export const RowBack = ({ title = '', ...press }: Props) => (
  <Pressable accessibilityRole="button" style={styles.block} {...press}>
    <View style={styles.column}>
      <images.Cross width={24} height={24} />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </View>
  </Pressable>
);

/**
 * `column` is as wide as the row opens, which centres the cross and the title in the uncovered
 * part. Both must keep using `ROW_BACK_WIDTH`.
 */
const styles = StyleSheet.create({
  block: { flex: 1, alignItems: 'flex-end', borderRadius: 10, backgroundColor: colors.red2 },
  column: { width: ROW_BACK_WIDTH, flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { fontFamily: 'Roboto-Bold', fontSize: 12, color: colors.white },
});
