import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useWhileSeen } from '../../components/WhileSeen';
import { compass } from '../../platform/compass';
import { images } from '../../resources/images';
import { useAppSelector } from '../../store/hooks';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../constants';
import type { MapType } from '../records';
import { useSystemBar } from '../useSystemBar';

/** Points. */
const SIZE = 160;

const isDark = (type: MapType) =>
  type === 'ORTHOPHOTO_SE' || type === 'satellite' || type === 'hybrid';

/** A dial around the tab bar's centre button; its north mark points north as the phone is held. */
export const Compass = () => {
  const Dial = useAppSelector(({ mapReducer }) => isDark(mapReducer.mapType))
    ? images.CompassWhite
    : images.CompassBlack;
  const isSeen = useWhileSeen();
  const heading = useSharedValue(0);
  const bottom = useSystemBar() + NAVIGATION_BOTTOM_TABS_HEIGHT;
  useEffect(
    () => (isSeen ? compass.watch(degrees => heading.set(degrees)) : undefined),
    [isSeen, heading],
  );
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${-heading.get()}deg` }] }));
  return (
    <View style={[styles.upperHalf, { bottom }]}>
      <Animated.View style={turned}>
        <Dial width={SIZE} height={SIZE} />
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  // The lower half is cut off: it lies behind the tab bar, where a gap would show pieces of its
  // letters.
  upperHalf: {
    position: 'absolute',
    alignSelf: 'center',
    width: SIZE,
    height: SIZE / 2,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
});
