/*
 * Draws the bar's brown ground so that its flat upper edge lies at `top`, with the peaks above it.
 */
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../../map/constants';
import { colors } from '../../resources/colors';
import { PEAK, tabsOutline } from './tabsOutline';

/**
 * The curve's highest point is (2 + 4 × 10 + 2) / 6 = 7.33 above the edge, within PEAK.
 */
const HEIGHT = NAVIGATION_BOTTOM_TABS_HEIGHT + PEAK;

type Props = { width: number; top: number };

export const TabsShape = ({ width, top }: Props) => (
  <View style={{ position: 'absolute', top: top - PEAK }}>
    <Svg width={width} height={HEIGHT} viewBox={`0 ${-PEAK} ${width} ${HEIGHT}`}>
      <Path d={tabsOutline(width)} fill={colors.brown} />
    </Svg>
  </View>
);
