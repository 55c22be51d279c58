import { StyleSheet } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import type { Size } from '../../platform/pictureEditor.types';
import { colors } from '../../resources/colors';
import { outsideDisc } from './outsideDisc';

type Props = { stage: Size; diameter: number };

/** Shows what stays of a picture: all but the disc in the middle lies in the dark. */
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

const styles = StyleSheet.create({ over: { position: 'absolute', pointerEvents: 'none' } });
