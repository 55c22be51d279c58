import { BottomSheetScrollView, useBottomSheetInternal } from '@gorhom/bottom-sheet';
import {
  type ComponentProps,
  type PropsWithChildren,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
} from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, {
  makeMutable,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Sheet, type SheetHandle } from '../components/Sheet';
import { colors } from '../resources/colors';
import { useOnChange } from '../resources/utils/hooks';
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
  /** Whom the sheet shows. If that changes while the sheet is closing, it opens again. */
  subject?: string | number;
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

/** A panel that lies over the map's lower part. It goes when it is pulled down, and with the back key. */
export const MapSheet = (props: Props) => {
  const { innerRef, stops, opensAt = 0, isPulledByHandle, hasOwnScroll } = props;
  const { subject, onClose, children } = props;
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const below = useSystemBar();
  const sheet = useRef<SheetHandle>(null);
  const way = useRef<'none' | 'up' | 'down'>('none');
  const edge = useSharedValue(height);
  useAnimatedReaction(
    () => Math.max(0, height - edge.get()) / 2,
    lift => mapLift.set(lift),
  );
  useEffect(
    () => () => {
      // One that is taken away at once tells its last height only afterwards.
      requestAnimationFrame(() => mapLift.set(0));
    },
    [],
  );

  useImperativeHandle(innerRef, () => ({
    open: () => sheet.current?.snapToIndex(opensAt),
    // One that has not yet begun to come up can not go down.
    close: () => (way.current === 'none' ? onClose() : sheet.current?.close()),
  }));
  useOnChange(subject, () => {
    if (way.current === 'down') sheet.current?.snapToIndex(0);
  });
  useBackToClose(() => sheet.current?.close());

  return (
    <Sheet
      ref={sheet}
      index={opensAt}
      snapPoints={stops.map(stop => stop + below)}
      maxDynamicContentSize={height - top - 60}
      enableDynamicSizing={!isPulledByHandle}
      animatedPosition={edge}
      enablePanDownToClose
      enableContentPanningGesture={!isPulledByHandle}
      onAnimate={(_, to) => {
        way.current = to < 0 ? 'down' : 'up';
      }}
      onClose={onClose}
      style={styles.sheet}
      backgroundStyle={styles.ground}
      handleStyle={styles.handle}
      handleIndicatorStyle={styles.grip}
    >
      {hasOwnScroll ? children : <SheetScroll>{children}</SheetScroll>}
    </Sheet>
  );
};

const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: 18,
    borderTopRightRadius: 18,
    boxShadow: '0 -2px 14px rgba(0,0,0,0.25)',
  },
  ground: { backgroundColor: colors['light-grey'], borderRadius: 18 },
  handle: { paddingTop: 6, paddingBottom: 4 },
  grip: { width: 44, height: 4, backgroundColor: colors.grey },
});
