import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';

type Props = Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> };

/**
 * A row that darkens under the finger. It doesn't fade, as some rows have an action behind them.
 */
export const RowPress = ({ style, ...rest }: Props) => (
  <Pressable
    accessibilityRole="button"
    {...rest}
    style={({ pressed }) => [style, pressed && { backgroundColor: colors.lightGrey3 }]}
  />
);
