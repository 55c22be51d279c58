import { type PropsWithChildren, useRef, useState } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { skipClick } from '../platform/skipClick';
import { colors } from '../resources/colors';
import { images } from '../resources/images';
import { Text } from './Text';

/** How far a row opens to uncover the action behind it. */
const ROW_BACK_WIDTH = 70;

type RowBackProps = Pick<PressableProps, 'accessibilityLabel' | 'onFocus' | 'onBlur'> & {
  title?: string;
  onPress?: () => void;
};

const RowBack = ({ title = '', ...press }: RowBackProps) => (
  <Pressable accessibilityRole="button" style={styles.block} {...press}>
    <View style={styles.column}>
      <images.Cross width={24} height={24} />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </View>
  </Pressable>
);

const isByKeyboard = ({ target }: { target: unknown }) =>
  (target as Partial<Element>).matches?.(':focus-visible') !== false;

type Props = PropsWithChildren<{
  /** Names the action behind the row. */
  title: string;
  /** Whom or what it is done to, for screen readers. */
  name?: string;
  /** The row has closed by then. Further presses count only after what it does has ended. */
  onPress: () => unknown;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

const glide = { duration: 200 };

/** A row that opens to the left, by finger or mouse, to uncover its one action. */
export const SwipeRow = ({ title, name, onPress, disabled = false, style, children }: Props) => {
  const offset = useSharedValue(0);
  const start = useSharedValue(0);
  const [isMoved, setMoved] = useState(false);
  const isBusy = useRef(false);
  const wasPressed = useRef(false);

  const open = () => {
    'worklet';
    offset.set(withTiming(-ROW_BACK_WIDTH, glide));
    scheduleOnRN(setMoved, true);
  };
  const close = () => {
    'worklet';
    offset.set(withTiming(0, glide, isClosed => isClosed && scheduleOnRN(setMoved, false)));
  };

  const swipe = Gesture.Pan()
    .enabled(!disabled)
    .activeOffsetX([-12, 12])
    .failOffsetY([-12, 12])
    .onStart(() => {
      start.set(offset.get());
      scheduleOnRN(setMoved, true);
      scheduleOnRN(skipClick);
    })
    .onUpdate(({ translationX }) => {
      offset.set(Math.min(0, Math.max(-ROW_BACK_WIDTH, start.get() + translationX)));
    })
    .onEnd(({ velocityX }) => {
      const isOpening = offset.get() + velocityX / 10 < -ROW_BACK_WIDTH / 2;
      if (isOpening) open();
      else close();
    });

  const front = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  const press = async () => {
    close();
    wasPressed.current = true;
    if (isBusy.current) return;
    isBusy.current = true;
    await onPress();
    isBusy.current = false;
  };

  /** After a question a browser gives the focus back, also to somebody who pressed with his finger. */
  const show = (focus: { target: unknown }) => {
    if (!wasPressed.current || isByKeyboard(focus)) open();
    wasPressed.current = false;
  };

  return (
    <View style={style}>
      {!disabled && (
        <View style={styles.back}>
          {/* Who comes by keyboard sees what he is about to press. */}
          <RowBack
            title={title}
            accessibilityLabel={name && `${title}: ${name}`}
            onPress={press}
            onFocus={show}
            onBlur={close}
          />
        </View>
      )}
      <GestureDetector gesture={swipe} touchAction="pan-y">
        <Animated.View style={front}>
          {children}
          {isMoved && (
            // A press on the open row closes it.
            <Pressable
              accessible={false}
              tabIndex={-1}
              style={StyleSheet.absoluteFill}
              onPress={close}
            />
          )}
        </Animated.View>
      </GestureDetector>
    </View>
  );
};

const styles = StyleSheet.create({
  // Stays hidden behind the front's round corners.
  back: { ...StyleSheet.absoluteFill, margin: 1 },
  block: { flex: 1, alignItems: 'flex-end', borderRadius: 10, backgroundColor: colors.red2 },
  column: { width: ROW_BACK_WIDTH, flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { fontFamily: 'Roboto-Bold', fontSize: 12, color: colors.white },
});
