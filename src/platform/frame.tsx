import { createContext, useContext, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Screen, ScreenContainer } from 'react-native-screens';
import type { Frame } from './frame.types';

const fill = { flex: 1 };

export const Root = (({ children }) => (
  <GestureHandlerRootView style={fill}>{children}</GestureHandlerRootView>
)) satisfies Frame['Root'];

export const Layers = (({ children }) => (
  <ScreenContainer style={fill}>{children}</ScreenContainer>
)) satisfies Frame['Layers'];

const StayContext = createContext(() => {});

/**
 * Keeps the calling component in the phone's window also while another layer covers its own: some
 * native views don't bear to leave the window.
 */
export const useStayInWindow = (isNeeded: boolean) => {
  const stay = useContext(StayContext);
  useEffect(() => {
    if (isNeeded) stay();
  }, [isNeeded, stay]);
};

/**
 * The states of a `Screen` in react-native-screens: outside the window, below another layer, on
 * top.
 */
const [OUTSIDE, BELOW, TOP] = [0, 1, 2] as const;

export const Layer = (({ isShown, children }) => {
  const [stays, setStays] = useState(false);
  const [stay] = useState(() => () => setStays(true));
  const isBelow = stays && !isShown;
  return (
    <Screen style={StyleSheet.absoluteFill} activityState={isShown ? TOP : stays ? BELOW : OUTSIDE}>
      {/* Only a view that is never collapsed can change without its content leaving the window. */}
      <View collapsable={false} aria-hidden={isBelow} style={isBelow ? styles.below : fill}>
        <StayContext value={stay}>{children}</StayContext>
      </View>
    </Screen>
  );
}) satisfies Frame['Layer'];

export const Turning = (({ duration, children }) => {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const easing = Easing.in(Easing.sin);
    const step = Animated.timing(turn, { toValue: 1, duration, easing, useNativeDriver: true });
    const loop = Animated.loop(step);
    loop.start();
    return () => loop.stop();
  }, [turn, duration]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={{ transform: [{ rotate }] }}>{children}</Animated.View>;
}) satisfies Frame['Turning'];

/** Touches would pass through the gaps of the layer above. */
const styles = StyleSheet.create({ below: { flex: 1, opacity: 0, pointerEvents: 'none' } });
