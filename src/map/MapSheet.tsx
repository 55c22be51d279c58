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

/**
 * Points by which the map is lifted, so that its middle lies in the middle of what the sheet leaves
 * free.
 */
export const mapLift = makeMutable(0);

type Props = PropsWithChildren<{
  innerRef?: Ref<PanelHandle>;
  /**
   * Heights in points at which the sheet rests, the lowest first. Unless `isPulledByHandle` is set,
   * the sheet can also be pulled up until all its content shows.
   */
  stops: number[];
  /** The index of the stop at which the sheet opens. */
  opensAt?: number;
  /** For content that is dragged itself: only the handle moves the sheet, and only to the stops. */
  isPulledByHandle?: boolean;
  /** For a sheet with a part that doesn't scroll: the caller puts the rest into a `SheetScroll`. */
  hasOwnScroll?: boolean;
  /** Runs when the sheet has gone down. */
  onClose: () => void;
}>;

/**
 * The scrolled content of a sheet. Room is added below for the part of the sheet that lies under
 * the screen's edge, so that the end can be reached at every stop.
 */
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

const RISE_MS = 250;

/**
 * Lets the sheet glide in, and lifts the map with it. The sheet itself stands at its stop from the
 * start: while @gorhom/bottom-sheet animates a sheet up, each change of the content sends the sheet
 * back to the stop at which it opens, whatever the hunter has pressed or pulled meanwhile. Once the
 * package no longer does so, its own animation can take over.
 */
const useRise = (edge: SharedValue<number>) => {
  const { height } = useWindowDimensions();
  const risen = useSharedValue(0);
  const visibleHeight = useDerivedValue(() => Math.max(0, height - edge.get()));
  useAnimatedReaction(
    () => visibleHeight.get() > 0,
    isUp => {
      if (isUp) risen.set(withTiming(1, { duration: RISE_MS }));
    },
  );
  useAnimatedReaction(
    () => (risen.get() * visibleHeight.get()) / 2,
    lift => mapLift.set(lift),
  );
  useEffect(
    () => () => {
      // A sheet that is removed without going down reports its last height only after this.
      requestAnimationFrame(() => mapLift.set(0));
    },
    [],
  );
  const rising = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - risen.get()) * visibleHeight.get() }],
  }));
  return { rising, hasRisen: () => risen.get() > 0 };
};

/** Points of the map that a sheet leaves free below the clock and the battery. */
const FREE_AT_TOP = 60;

/** A panel over the map's lower part. Pulling it down or the back key closes it. */
export const MapSheet = (props: Props) => {
  const { innerRef, stops, opensAt = 0, isPulledByHandle, hasOwnScroll } = props;
  const { onClose, children } = props;
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const systemBar = useSystemBar();
  const sheet = useRef<SheetHandle>(null);
  const isLeaving = useRef(false);
  const edge = useSharedValue(height);
  const index = useSharedValue(-1);
  const { rising, hasRisen } = useRise(edge);
  const highest = height - top - FREE_AT_TOP;
  const isMounted = useMounted();
  /**
   * A sheet that was removed on its way down still reports its end. By then another sheet may be
   * open in its place, which must stay.
   */
  const finish = () => {
    if (isMounted()) onClose();
  };

  useImperativeHandle(innerRef, () => ({
    open: () => {
      if (!isLeaving.current && index.get() >= 0) return;
      isLeaving.current = false;
      sheet.current?.snapToIndex(opensAt);
    },
    // A sheet that hasn't begun to rise can't go down.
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
          snapPoints={[...new Set(stops.map(stop => Math.min(stop + systemBar, highest)))]}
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
