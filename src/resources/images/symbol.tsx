import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors } from '../colors';

export type SymbolProps = {
  width?: number;
  height?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

type Drawing = {
  /** Filled; an outline inside another one is a hole. */
  fill?: string;
  /** Drawn with a round pen. */
  line?: string;
  /** As `line`, but paler. */
  faint?: string;
  pen?: number;
  /** The drawing's own measure, and its size unless the owner gives another one. */
  box?: readonly [width: number, height: number];
};

const round = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const Drawn = ({
  drawing: { fill, line, faint, pen = 2, box = [24, 24] },
  width = box[0],
  height = box[1],
  color,
  style,
}: SymbolProps & { drawing: Drawing }) => (
  <Svg width={width} height={height} viewBox={`0 0 ${box[0]} ${box[1]}`} style={[style]}>
    {faint && <Path d={faint} {...round} stroke={color} strokeWidth={pen} opacity={0.35} />}
    {fill && <Path d={fill} fill={color} fillRule="evenodd" />}
    {line && <Path d={line} {...round} stroke={color} strokeWidth={pen} />}
  </Svg>
);

/** A drawing in one colour, which its owner may choose. */
export const symbol =
  (drawing: Drawing, ownColor: string = colors.white) =>
  (props: SymbolProps) => <Drawn {...props} drawing={drawing} color={props.color ?? ownColor} />;
