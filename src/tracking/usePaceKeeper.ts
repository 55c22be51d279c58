import { useEffect, useRef } from 'react';
import { useAppState } from '../components/AppStateProvider';
import { INTERVALS } from '../resources/intervals';
import { useConstant } from '../resources/utils';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { createPaceKeeper } from './createPaceKeeper';

const AFTER_RETURN = 2000;

/** Gives back what notes a sign of life of the location service. */
export const usePaceKeeper = () => {
  const dispatch = useAppDispatch();
  const keeper = useConstant(() => createPaceKeeper(dispatch));
  const state = useAppState();
  const previousState = useRef<typeof state>(undefined);
  const lastPosition = useAppSelector(({ mapReducer }) => mapReducer.currentPosition?.lastUpdate);

  useEffect(() => {
    const isBack = state === 'active' && previousState.current === 'background';
    previousState.current = state;
    if (!isBack) return;
    const timer = setTimeout(keeper.check, AFTER_RETURN);
    return () => clearTimeout(timer);
  }, [keeper, state]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the wait begins anew with each position
  useEffect(() => {
    keeper.startAfresh();
    if (state !== 'active') return;
    const timer = setInterval(keeper.check, INTERVALS.minutes2);
    return () => clearInterval(timer);
  }, [keeper, state, lastPosition]);

  return keeper.noteSign;
};
