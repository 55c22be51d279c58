/*
 * Layers two box shadows on an inner view, inside an outer view that sets the width, or draws a
 * single plain view when the shadow is disabled.
 */
import type { PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<
  ViewProps & {
    distance?: number;
    startColor?: string;
    finalColor?: string;
    offset?: [x: number, y: number];
    viewStyle?: StyleProp<ViewStyle>;
    containerViewStyle?: StyleProp<ViewStyle>;
    /**
     * Replaces the default full width and `containerViewStyle` together; `style` does the same to
     * `viewStyle`.
     */
    containerStyle?: StyleProp<ViewStyle>;
    disabled?: boolean;
  }
>;

/** A soft shadow around the content, which fades from the start colour to the final one. */
export const ShadowWrapper = ({
  children,
  distance = 3,
  startColor = 'rgba(64,61,57,0.03)',
  finalColor = 'rgba(64,61,57,0.01)',
  offset: [x, y] = [0, 1.5],
  viewStyle,
  containerViewStyle,
  containerStyle = [{ width: '100%' }, containerViewStyle],
  style = [{ width: '100%' }, viewStyle],
  disabled = false,
  ...rest
}: Props) => {
  if (disabled) return <View style={viewStyle}>{children}</View>;
  // The defaults give blurs of 3 and 6 pixels, both shifted down by 1.5.
  const boxShadow = [
    `${x}px ${y}px ${distance}px ${startColor}`,
    `${x}px ${y}px ${distance * 2}px ${finalColor}`,
  ].join(', ');
  return (
    <View style={containerStyle}>
      <View {...rest} style={[{ boxShadow }, style]}>
        {children}
      </View>
    </View>
  );
};
