import { useEffect, useRef } from 'react';
import { describeFailure } from '../api/backendCall';
import { log } from '../api/log';
import { useAppState } from '../components/AppStateProvider';
import { backgroundLocation } from '../platform/backgroundLocation';
import { INTERVALS } from '../resources/intervals';
import { useConstant } from '../resources/utils';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import type { AppDispatch } from '../store/types';

const LONGEST_SILENCE_MS = 600_000;

/**
 * The location service now and then takes a walking hunter for a resting one. When it has been
 * silent for too long it is told that the phone moves.
 */
const createPaceKeeper = (dispatch: AppDispatch) => {
  let lastSign: number | undefined;
  let hasFailed = false;

  const report = (method: string, failure: unknown) =>
    dispatch(log({ method, error: JSON.stringify({ error: describeFailure(failure) }) }));

  /** A last sign that lies in the future counts as silence, too: the phone's clock was set back. */
  const isSilent = () =>
    lastSign !== undefined && Math.abs(Date.now() - lastSign) > LONGEST_SILENCE_MS;

  return {
    noteSign: () => {
      lastSign = Date.now();
    },
    /** Lets `check` try again after a failure. */
    startAfresh: () => {
      hasFailed = false;
    },
    check: async () => {
      if (!isSilent() || hasFailed) return;
      const isEnabled = await backgroundLocation.isEnabled().catch(failure => {
        report('changePaceBGRefreshListenerERROR2', failure);
      });
      if (!isEnabled) return;
      await backgroundLocation.wake().catch(failure => {
        hasFailed = true;
        report('changePaceBGRefreshListenerERROR', failure);
      });
    },
  };
};

const AFTER_RETURN_MS = 2000;

/** Gives a function that notes a sign of life of the location service. */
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
    const timer = setTimeout(keeper.check, AFTER_RETURN_MS);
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
