import { type PropsWithChildren, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { colors } from '../resources/colors';
import { Text } from './Text';
import { useRowSwipe } from './useRowSwipe';

type Props = PropsWithChildren<{
  /** Text behind the row, which says what happens to it. */
  title: string;
  /** Called when the row has left the screen. */
  onSweep: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

/** The part of the width after which a released row goes on by itself. */
const ENOUGH = 0.35;

/** A row that can be swept away to the left, by finger or mouse. */
export const SweepRow = ({ title, onSweep, disabled, style, children }: Props) => {
  const { width } = useWindowDimensions();
  const [isMoved, setMoved] = useState(false);
  const { gesture, moved } = useRowSwipe({
    disabled,
    reach: width,
    onStart: () => setMoved(true),
    settle: (row, speed) => {
      'worklet';
      const isSwept = row.get() + speed / 5 < -ENOUGH * width;
      const end = isSwept ? -width : 0;
      row.set(
        withTiming(end, { duration: 200 }, isThere => {
          if (!isThere) return;
          if (isSwept) scheduleOnRN(onSweep);
          else scheduleOnRN(setMoved, false);
        }),
      );
    },
  });
  return (
    <View style={style}>
      {isMoved && (
        <View style={styles.back}>
          <Text style={styles.title}>{title}</Text>
        </View>
      )}
      <GestureDetector gesture={gesture} touchAction="pan-y">
        <Animated.View style={moved}>{children}</Animated.View>
      </GestureDetector>
    </View>
  );
};

const styles = StyleSheet.create({
  // Keeps inside the round corners of the row in front.
  back: {
    ...StyleSheet.absoluteFill,
    margin: 1,
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingRight: 15,
    borderRadius: 10,
    backgroundColor: colors.red2,
  },
  title: { fontFamily: 'Roboto-Bold', fontSize: 16, color: colors.white },
});
