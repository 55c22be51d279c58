import { BottomSheetScrollView, useBottomSheetInternal } from '@gorhom/bottom-sheet';
import {
  type ComponentProps,
  type PropsWithChildren,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
} from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  makeMutable,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Sheet, type SheetHandle, still } from '../components/Sheet';
import { colors } from '../resources/colors';
import { useMounted } from '../resources/utils/hooks';
import type { PanelHandle } from './managers';
import { useBackToClose } from './useBackToClose';
import { useSystemBar } from './useSystemBar';

/** Points by which the map stands higher, so that its middle is the middle of what stays free. */
export const mapLift = makeMutable(0);

type Props = PropsWithChildren<{
  innerRef?: Ref<PanelHandle>;
  /** Heights at which the sheet rests, the lowest first; it can always be pulled up to its end. */
  stops: number[];
  /** The stop at which it opens. */
  opensAt?: number;
  /** What lies in it is dragged itself: only the handle moves the sheet, and only to the stops. */
  isPulledByHandle?: boolean;
  /** Something in it stays in place: the rest then lies in a `SheetScroll`. */
  hasOwnScroll?: boolean;
  /** Runs when it is down. */
  onClose: () => void;
}>;

/** Its end can be reached although the sheet may not be pulled up to its full height. */
export const SheetScroll = ({
  children,
  ...rest
}: ComponentProps<typeof BottomSheetScrollView>) => {
  const { bottom } = useSafeAreaInsets();
  const { animatedPosition, animatedDetentsState, enableDynamicSizing } = useBottomSheetInternal();
  const hidden = useAnimatedStyle(() => {
    const { highestDetentPosition: highest = 0 } = animatedDetentsState.get();
    return { height: enableDynamicSizing ? 0 : Math.max(0, animatedPosition.get() - highest) };
  });
  return (
    <BottomSheetScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: bottom + 12 }}
      {...rest}
    >
      {children}
      <Animated.View style={hidden} />
    </BottomSheetScrollView>
  );
};

/** Milliseconds. */
const RISE = 250;

/**
 * Lets the sheet glide in, and lifts the map with it. The sheet itself stands at its stop from the
 * start: while @gorhom/bottom-sheet brings one up, each change of the content sends it back to the
 * stop at which it opens, whatever the hunter has pressed or pulled meanwhile. Can go when it doesn't.
 */
const useRise = (edge: SharedValue<number>) => {
  const { height } = useWindowDimensions();
  const risen = useSharedValue(0);
  const above = useDerivedValue(() => Math.max(0, height - edge.get()));
  useAnimatedReaction(
    () => above.get() > 0,
    isUp => {
      if (isUp) risen.set(withTiming(1, { duration: RISE }));
    },
  );
  useAnimatedReaction(
    () => (risen.get() * above.get()) / 2,
    lift => mapLift.set(lift),
  );
  useEffect(
    () => () => {
      // One that is taken away at once tells its last height only afterwards.
      requestAnimationFrame(() => mapLift.set(0));
    },
    [],
  );
  const rising = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - risen.get()) * above.get() }],
  }));
  return { rising, hasRisen: () => risen.get() > 0 };
};

/** Points of the map that a sheet leaves free below the clock and the battery. */
const FREE = 60;

/** A panel that lies over the map's lower part. It goes when it is pulled down, and with the back key. */
export const MapSheet = (props: Props) => {
  const { innerRef, stops, opensAt = 0, isPulledByHandle, hasOwnScroll } = props;
  const { onClose, children } = props;
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const below = useSystemBar();
  const sheet = useRef<SheetHandle>(null);
  const isLeaving = useRef(false);
  const edge = useSharedValue(height);
  const index = useSharedValue(-1);
  const { rising, hasRisen } = useRise(edge);
  const highest = height - top - FREE;
  const isMounted = useMounted();
  /** One that was taken away on its way down still ends it, when another may be open in its place. */
  const finish = () => {
    if (isMounted()) onClose();
  };

  useImperativeHandle(innerRef, () => ({
    open: () => {
      if (!isLeaving.current && index.get() >= 0) return;
      isLeaving.current = false;
      sheet.current?.snapToIndex(opensAt);
    },
    // One that has not yet begun to come up can not go down.
    close: () => (hasRisen() ? sheet.current?.close() : onClose()),
    isLeaving: () => isLeaving.current,
  }));
  useBackToClose(() => sheet.current?.close());

  return (
    <View style={[styles.frame, still]}>
      <Animated.View pointerEvents="box-none" style={[StyleSheet.absoluteFill, rising]}>
        <Sheet
          ref={sheet}
          index={opensAt}
          animateOnMount={false}
          snapPoints={[...new Set(stops.map(stop => Math.min(stop + below, highest)))]}
          maxDynamicContentSize={highest}
          enableDynamicSizing={!isPulledByHandle}
          animatedPosition={edge}
          animatedIndex={index}
          enablePanDownToClose
          enableContentPanningGesture={!isPulledByHandle}
          onAnimate={(_, to) => {
            isLeaving.current = to < 0;
          }}
          onClose={finish}
          style={styles.sheet}
          backgroundStyle={styles.ground}
          handleStyle={styles.handle}
          handleIndicatorStyle={styles.grip}
        >
          {hasOwnScroll ? children : <SheetScroll>{children}</SheetScroll>}
        </Sheet>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  sheet: {
    borderTopLeftRadius: 18,
    borderTopRightRadius: 18,
    boxShadow: '0 -2px 14px rgba(0,0,0,0.25)',
  },
  ground: { backgroundColor: colors['light-grey'], borderRadius: 18 },
  handle: { paddingTop: 6, paddingBottom: 4 },
  grip: { width: 44, height: 4, backgroundColor: colors.grey },
});
