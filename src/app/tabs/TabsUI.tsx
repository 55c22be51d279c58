/*
 * Puts the tab bar together at the bottom of the screen: the ground behind the system's buttons,
 * the notched shape, and over both a row with the tabs and the centre button. The window's width
 * and the system bar's height set its measures.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { NAVIGATION_BOTTOM_TABS_HEIGHT as HEIGHT } from '../../map/constants';
import { useSystemBar } from '../../map/useSystemBar';
import { colors } from '../../resources/colors';
import { CentreButton } from './CentreButton';
import { Tab, tabs } from './Tab';
import { PEAK, tabsOutline } from './tabsOutline';

type ShapeProps = { width: number; top: number };

/**
 * Both the view and the viewBox begin PEAK higher, so the outline's y of 0 lands exactly at `top`.
 */
const TabsShape = ({ width, top }: ShapeProps) => (
  <View style={{ position: 'absolute', top: top - PEAK }}>
    <Svg width={width} height={HEIGHT + PEAK} viewBox={`0 ${-PEAK} ${width} ${HEIGHT + PEAK}`}>
      <Path d={tabsOutline(width)} fill={colors.brown} />
    </Svg>
  </View>
);

/** The upper half of the centre button stands above the bar. */
const RISE = HEIGHT / 2;

export const TabsUI = () => {
  const { width } = useWindowDimensions();
  // The bar stands on the system's buttons, and its ground goes on behind these.
  const below = useSystemBar();
  return (
    <View style={[styles.place, { height: HEIGHT + RISE + below }]}>
      <View style={[styles.ground, { height: below }]} />
      <TabsShape width={width} top={RISE} />
      <View role="navigation" style={styles.row}>
        {tabs.map(tab =>
          'screen' in tab ? <Tab key={tab.name} {...tab} /> : <CentreButton key={tab.name} />,
        )}
      </View>
    </View>
  );
};

/**
 * With box-none the place and the row take no touches themselves, so those beside the buttons
 * reach what lies beneath. Aligned to the row's end, tabs of the bar's height leave the upper RISE
 * free, while the centre button fills the full height.
 */
const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: 100,
    pointerEvents: 'box-none',
  },
  ground: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: colors.brown },
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    height: HEIGHT + RISE,
    pointerEvents: 'box-none',
  },
});
