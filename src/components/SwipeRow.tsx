import { type PropsWithChildren, useRef, useState } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { colors } from '../resources/colors';
import { images } from '../resources/images';
import { FittedText } from './FittedText';
import { useRowSwipe } from './useRowSwipe';

/** How far a row opens to uncover the action behind it. */
const ROW_BACK_WIDTH = 70;

type RowBackProps = Pick<PressableProps, 'accessibilityLabel' | 'onFocus' | 'onBlur'> & {
  title?: string;
  onPress?: () => void;
};

const RowBack = ({ title = '', ...press }: RowBackProps) => (
  <Pressable
    accessibilityRole="button"
    // Else VoiceOver would press what lies in front, at the same place.
    onAccessibilityTap={press.onPress}
    style={styles.block}
    {...press}
  >
    <View style={styles.column}>
      <images.Cross width={24} height={24} />
      <FittedText style={styles.title}>{title}</FittedText>
    </View>
  </Pressable>
);

const isByKeyboard = ({ target }: { target: unknown }) =>
  (target as Partial<Element>).matches?.(':focus-visible') !== false;

type Props = PropsWithChildren<{
  /** Name of the action behind the row. */
  title: string;
  /** The person or thing that the action concerns, for screen readers. */
  name?: string;
  /**
   * Runs the action while the row closes. Further presses count only after the action has ended.
   */
  onPress: () => unknown;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

const glide = { duration: 200 };

/** A row that opens to the left, by finger or mouse, to uncover its one action. */
export const SwipeRow = ({ title, name, onPress, disabled = false, style, children }: Props) => {
  const [isMoved, setMoved] = useState(false);
  const isBusy = useRef(false);
  const wasPressed = useRef(false);

  const slide = (row: SharedValue<number>, isOpen: boolean) => {
    'worklet';
    if (isOpen) {
      row.set(withTiming(-ROW_BACK_WIDTH, glide));
      scheduleOnRN(setMoved, true);
    } else {
      row.set(withTiming(0, glide, isClosed => isClosed && scheduleOnRN(setMoved, false)));
    }
  };
  const { offset, gesture, moved } = useRowSwipe({
    disabled,
    reach: ROW_BACK_WIDTH,
    onStart: () => setMoved(true),
    settle: (row, speed) => {
      'worklet';
      slide(row, row.get() + speed / 10 < -ROW_BACK_WIDTH / 2);
    },
  });
  const open = () => slide(offset, true);
  const close = () => slide(offset, false);

  const press = async () => {
    close();
    wasPressed.current = true;
    if (isBusy.current) return;
    isBusy.current = true;
    await onPress();
    isBusy.current = false;
  };

  /**
   * Opens the row for a user who reaches the action by keyboard. After a dialog a browser gives the
   * focus back to the action even if it was pressed by finger; the row then stays closed.
   */
  const show = (focus: { target: unknown }) => {
    if (!wasPressed.current || isByKeyboard(focus)) open();
    wasPressed.current = false;
  };

  return (
    <View style={style}>
      {!disabled && (
        <View style={styles.back}>
          {/* A user with a keyboard sees the action that he is about to press. */}
          <RowBack
            title={title}
            accessibilityLabel={name && `${title}: ${name}`}
            onPress={press}
            onFocus={show}
            onBlur={close}
          />
        </View>
      )}
      <GestureDetector gesture={gesture} touchAction="pan-y">
        <Animated.View style={moved}>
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
  // Keeps inside the round corners of the row in front.
  back: { ...StyleSheet.absoluteFill, margin: 1 },
  block: { flex: 1, alignItems: 'flex-end', borderRadius: 10, backgroundColor: colors.red2 },
  column: { width: ROW_BACK_WIDTH, flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { fontFamily: 'Roboto-Bold', fontSize: 12, color: colors.white },
});
