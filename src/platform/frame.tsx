import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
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

export const Layer = (({ isShown, children }) => (
  <Screen style={StyleSheet.absoluteFill} activityState={isShown ? 2 : 0}>
    {children}
  </Screen>
)) satisfies Frame['Layer'];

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
