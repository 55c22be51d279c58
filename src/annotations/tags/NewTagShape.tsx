/*
 * Lays a dark veil with a round window and cross hairs over the map. The layer measures itself
 * first, and all shapes are then computed from that size, so they follow when the layout changes.
 */
import { type ComponentType, type PropsWithChildren, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, Line, Path, RadialGradient, Stop } from 'react-native-svg';
import { colors } from '../../resources/colors';
import { disc } from '../../resources/images/shapes';

/**
 * react-native-svg's types for browsers lack the children of `Defs`; this type can go when they are
 * added.
 */
const Definitions = Defs as ComponentType<PropsWithChildren>;

const VEIL = 'rgba(49,43,41,0.6)';

/** Darkens the map but for a window around its middle, where the new tag will stand. */
export const NewTagShape = () => {
  // Zero until the first layout, and nothing is drawn before that.
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  // On a layer of 360 by 640 the middle is at 180, 320, the radius is 120 and `tick` is 80.
  const [x, y, r, tick] = [width / 2, height / 2, width / 3, height / 8];
  // The veil is one path of a rectangle and a disc. By the even-odd rule the disc, lying inside
  // both, is left unpainted and becomes the window. The gradients use the drawing's own
  // coordinates, so their centre and radius match the circle's.
  return (
    <View
      testID="new-tag-shape"
      style={styles.layer}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
    >
      {height > 0 && (
        <Svg width={width} height={height}>
          <Definitions>
            <RadialGradient id="rim" gradientUnits="userSpaceOnUse" cx={x} cy={y} r={r}>
              <Stop offset={0.93} stopColor="#1F1F1F" stopOpacity={0} />
              <Stop offset={1} stopColor="#1F1F1F" stopOpacity={0.65} />
            </RadialGradient>
            <RadialGradient id="glow" gradientUnits="userSpaceOnUse" cx={x} cy={y} r={r}>
              <Stop offset={0} stopColor={colors.white} stopOpacity={1} />
              <Stop offset={0.2} stopColor={colors.white} stopOpacity={0} />
            </RadialGradient>
          </Definitions>
          <Circle cx={x} cy={y} r={r} fill="url(#rim)" stroke={colors.black} />
          <Line x1={x - r} y1={y} x2={x + r} y2={y} stroke={colors.black} />
          <Line x1={x} y1={y - r} x2={x} y2={y + r} stroke={colors.black} />
          <Path
            d={`M${x} ${y - r}V${y - tick}M${x} ${y + r}V${y + tick}M${x - r} ${y}h${tick}M${x + r} ${y}h${-tick}`}
            stroke={colors.black}
            strokeWidth={3}
          />
          <Circle cx={x} cy={y} r={25} fill="url(#glow)" />
          <Circle cx={x} cy={y} r={3} fill="#c22d2d" />
          <Path d={`M0 0h${width}v${height}H0z${disc(x, y, r)}`} fill={VEIL} fillRule="evenodd" />
        </Svg>
      )}
    </View>
  );
};

/**
 * Without `pointerEvents: 'none'` the layer would catch the gestures meant for the map below.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
