/*
 * Drag and pinch go through `moveTo`, which lets the picture run a little past the limit that
 * `filling` sets; at their end `settle` brings it back inside. The wheel skips that play. All of
 * them read and write one shared value, `framing`, from which `moving` places the picture and
 * `square` works out the part to cut.
 */
import { useEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { Size } from '../../platform/pictureEditor.types';
import { onWheel } from '../../platform/wheel';
import type { WheelTurn } from '../../platform/wheel.types';
import { useFn } from '../../resources/utils/hooks';
import { type Framing, filling, framedSquare, zoomAt } from './framing';

/**
 * The part of a finger's way that the picture follows beyond its edge. Tells the user that there is
 * no more.
 */
const RESISTANCE = 0.3;

/**
 * A step within the limit is taken whole, one beyond it at 30%: from 100 to 110 with 100 allowed
 * gives 103.
 */
const approach = (from: number, to: number, allowed: number) => {
  'worklet';
  return to === allowed ? to : from + (to - from) * RESISTANCE;
};

const start: Framing = { x: 0, y: 0, zoom: 1 };

/**
 * Moves a picture behind a square frame in the middle of a stage, by drag, pinch and mouse wheel.
 */
export const useFraming = (stage: Size, picture: Size, frame: number) => {
  const view = useRef<ViewInstance>(null);
  const framing = useSharedValue(start);

  const moveTo = (next: Framing) => {
    'worklet';
    const now = framing.get();
    const allowed = filling(next, picture, frame);
    framing.set({
      x: approach(now.x, next.x, allowed.x),
      y: approach(now.y, next.y, allowed.y),
      zoom: approach(now.zoom, next.zoom, allowed.zoom),
    });
  };
  const settle = () => {
    'worklet';
    framing.set(withTiming(filling(framing.get(), picture, frame), { duration: 180 }));
  };

  const drag = Gesture.Pan()
    .minDistance(1)
    .onChange(({ changeX, changeY }) => {
      const { x, y, zoom } = framing.get();
      moveTo({ x: x + changeX, y: y + changeY, zoom });
    })
    .onEnd(settle);
  const pinch = Gesture.Pinch()
    .onChange(({ scaleChange, focalX, focalY }) => {
      const now = framing.get();
      // Gesture points count from the view's corner, the framing from the stage's middle: at a
      // width of 400, a focus at 300 becomes 100.
      const focus = { x: focalX - stage.width / 2, y: focalY - stage.height / 2 };
      moveTo(zoomAt(now, focus, now.zoom * scaleChange));
    })
    .onEnd(settle);

  const turn = useFn(({ x, y, growth }: WheelTurn) => {
    const now = framing.get();
    // No end of the turning is reported here that could start `settle`, so the limit holds at
    // once.
    framing.set(filling(zoomAt(now, { x, y }, now.zoom * growth), picture, frame));
  });
  useEffect(() => onWheel(view.current, turn), [turn]);

  const moving = useAnimatedStyle(() => {
    const { x, y, zoom } = framing.get();
    // The shifts stand before the scale, so at zoom 2 an `x` of 10 still moves 10 points, not 20.
    return { transform: [{ translateX: x }, { translateY: y }, { scale: zoom }] };
  });
  // Limited again, as the picture may still be beyond its edge at the call.
  const square = () => framedSquare(filling(framing.get(), picture, frame), picture, frame);
  return { view, gesture: Gesture.Simultaneous(drag, pinch), moving, square };
};
