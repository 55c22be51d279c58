/*
 * Draws a bold white heading whose size follows from `variant` and which screen readers announce
 * as a header.
 */
import type { TextProps, TextStyle } from 'react-native';
import { colors } from '../resources/colors';
import { Text } from './Text';

export const titleVariant = { h1: 'h1', h2: 'h2', h3: 'h3', h4: 'h4', h5: 'h5' } as const;

const sizes: Record<string, number> = { h1: 36, h2: 32, h3: 28, h4: 24, h5: 20 };

type Props = TextProps & {
  /**
   * A name missing from `sizes` gives size 18, just below the 20 of h5.
   */
  variant?: string;
  textAlign?: TextStyle['textAlign'];
  /**
   * Applied last, so it can override size, colour and alignment.
   */
  styles?: TextProps['style'];
};

export const Title = ({
  variant = titleVariant.h1,
  textAlign = 'left',
  styles,
  ...rest
}: Props) => (
  <Text
    accessibilityRole="header"
    {...rest}
    style={[
      { fontFamily: 'Roboto-Bold', color: colors.white, fontSize: sizes[variant] ?? 18, textAlign },
      styles,
    ]}
  />
);
