import { StyleSheet } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import type { Size } from '../../platform/pictureEditor.types';
import { colors } from '../../resources/colors';

/** The path of a rectangle with a round hole in its middle, to be filled by the even-odd rule. */
const outsideDisc = (width: number, height: number, diameter: number) => {
  const radius = diameter / 2;
  const half = `a${radius} ${radius} 0 1 0`;
  const disc = `M${(width - diameter) / 2} ${height / 2}${half} ${diameter} 0${half} ${-diameter} 0z`;
  return `M0 0h${width}v${height}h${-width}z${disc}`;
};

type Props = { stage: Size; diameter: number };

/** Darkens what is cut off from a picture: all but the disc in the middle. */
export const RoundFrame = ({ stage: { width, height }, diameter }: Props) => (
  <Svg width={width} height={height} style={[styles.over]}>
    <Path
      d={outsideDisc(width, height, diameter)}
      fill={colors.black}
      fillRule="evenodd"
      opacity={0.6}
    />
    <Circle
      cx={width / 2}
      cy={height / 2}
      r={diameter / 2}
      fill="none"
      stroke={colors.white}
      strokeWidth={2}
    />
  </Svg>
);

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
