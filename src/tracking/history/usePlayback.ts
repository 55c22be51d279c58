import { useEffect, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { goToHistoryPoint, setHistoryActiveIndex, setHistoryActiveSliderIndex } from '../setters';

/** Milliseconds that the thumb has to rest before the map goes to its point. */
const RESTING_MS = 500;

/** Goes along the route by itself or with the slider. */
export const usePlayback = () => {
  const dispatch = useAppDispatch();
  const position = useAppSelector(state => state.hunterInfoReducer.historyActiveSliderIndex);
  const onMap = useAppSelector(state => state.hunterInfoReducer.historyActiveIndex);
  const pace = useAppSelector(state => state.hunterInfoReducer.historyMotionSpeed);
  const last = useAppSelector(
    state => (state.hunterInfoReducer.historyData[0]?.coords.length ?? 0) - 1,
  );
  const [isPlaying, setPlaying] = useState(false);
  /**
   * When the last step was due. The next one counts from there, so that the time for drawing
   * doesn't add up.
   */
  const due = useRef(0);

  useEffect(() => {
    if (!isPlaying) return;
    // A press on the map can lead to the end, too.
    if (position >= last) return setPlaying(false);
    const now = performance.now();
    const isOnTime = due.current <= now && due.current > now - pace;
    due.current = (isOnTime ? due.current : now) + pace;
    const timer = setTimeout(() => dispatch(goToHistoryPoint(position + 1)), due.current - now);
    return () => clearTimeout(timer);
  }, [dispatch, isPlaying, position, last, pace]);

  useEffect(() => {
    if (position === onMap) return;
    const timer = setTimeout(() => dispatch(setHistoryActiveIndex(position)), RESTING_MS);
    return () => clearTimeout(timer);
  }, [dispatch, position, onMap]);

  return {
    /** Where the thumb is. */
    position,
    last,
    isPlaying,
    canPlay: position < last,
    stop: () => setPlaying(false),
    play: () => setPlaying(true),
    drag: (to: number) => {
      setPlaying(false);
      dispatch(setHistoryActiveSliderIndex(to));
    },
  };
};

export type Playback = ReturnType<typeof usePlayback>;
