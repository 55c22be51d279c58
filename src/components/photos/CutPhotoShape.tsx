/*
 * Draws a grid of thirds and a tinted surround over a square photo, both scaled from its width.
 */
import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors } from '../../resources/colors';
import { outsideDisc } from './outsideDisc';

/**
 * For a side of 300 the lines lie at 100 and 200, one across and one down at each.
 */
const thirds = (side: number) =>
  [side / 3, side / 1.5].map(at => `M0 ${at}H${side}M${at} 0V${side}`).join('');

/** Shows which part of a square photo a round avatar keeps. */
export const CutPhotoShape = ({ sizes: { width: side } }: { sizes: { width: number } }) => (
  <Svg width={side} height={side} style={[styles.over]}>
    <Path d={thirds(side)} stroke="#ffffff33" strokeWidth={1} />
    <Path d={outsideDisc(side, side, side)} fill={colors.brown} fillRule="evenodd" opacity={0.6} />
  </Svg>
);

const styles = StyleSheet.create({ over: { position: 'absolute', pointerEvents: 'none' } });
