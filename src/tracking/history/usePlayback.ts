import { useEffect, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { goToHistoryPoint } from '../setters';

/** Milliseconds that the thumb has to rest before the map goes to its point. */
const RESTING = 500;

/** Goes along the route by itself or with the slider. */
export const usePlayback = () => {
  const dispatch = useAppDispatch();
  const index = useAppSelector(state => state.hunterInfoReducer.historyActiveSliderIndex);
  const pace = useAppSelector(state => state.hunterInfoReducer.historyMotionSpeed);
  const last = useAppSelector(
    state => (state.hunterInfoReducer.historyData[0]?.coords.length ?? 0) - 1,
  );
  const [isPlaying, setPlaying] = useState(false);
  const [held, setHeld] = useState<number>();
  /**
   * When the last step was due. The next one counts from there, so that the time for drawing
   * doesn't add up.
   */
  const due = useRef(0);

  useEffect(() => {
    if (!isPlaying) return;
    const now = performance.now();
    const isOnTime = due.current <= now && due.current > now - pace;
    due.current = (isOnTime ? due.current : now) + pace;
    const timer = setTimeout(() => {
      dispatch(goToHistoryPoint(index + 1));
      if (index + 1 >= last) setPlaying(false);
    }, due.current - now);
    return () => clearTimeout(timer);
  }, [dispatch, isPlaying, index, last, pace]);

  useEffect(() => {
    if (held === undefined) return;
    const timer = setTimeout(() => {
      dispatch(goToHistoryPoint(held));
      setHeld(undefined);
    }, RESTING);
    return () => clearTimeout(timer);
  }, [dispatch, held]);

  const stop = () => {
    setPlaying(false);
    setHeld(undefined);
  };

  return {
    /** Where the thumb is. */
    position: held ?? index,
    last,
    isPlaying,
    canPlay: index < last,
    stop,
    play: () => {
      setHeld(undefined);
      setPlaying(true);
    },
    drag: (to: number) => {
      setPlaying(false);
      setHeld(to);
    },
  };
};

export type Playback = ReturnType<typeof usePlayback>;
