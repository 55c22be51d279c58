/*
 * Passes the location service's fixes on to the store as map position and speed, and renders
 * nothing. Fixes and motion changes also reach the pace keeper as signs of life, and errors go to
 * the log.
 */
import { useEffect } from 'react';
import { log } from '../api/log';
import { setMapCurrentPosition } from '../map/setters';
import { backgroundLocation } from '../platform/backgroundLocation';
import type { LocationFix } from '../platform/backgroundLocation.types';
import { useAppDispatch } from '../store/hooks';
import type { Step } from '../store/types';
import { setUserSpeed } from './setters';
import { usePaceKeeper } from './usePaceKeeper';

/** A phone without a fix reports zeros. */
const isDegrees = (value: unknown) => typeof value === 'number' && value !== 0;

const takeFix =
  ({ coords }: LocationFix): Step =>
  dispatch => {
    // One zero is enough to drop the fix: latitude 0 with longitude 12 changes neither position
    // nor speed.
    if (!isDegrees(coords.latitude) || !isDegrees(coords.longitude)) return;
    dispatch(setMapCurrentPosition({ ...coords, lastUpdate: new Date().toISOString() }));
    // A speed of 0 is stored, as standing still is a real value. Without a number the former speed
    // stays.
    if (typeof coords.speed === 'number') dispatch(setUserSpeed(coords.speed));
  };

const reportError = (code: number) =>
  log({
    method: 'onLocation in BGG',
    error: JSON.stringify({ message: 'on location error', code }),
  });

/** Takes over what the location service finds out. The service uploads its fixes by itself. */
export const BackgroundGeolocationListener = () => {
  const dispatch = useAppDispatch();
  const noteSign = usePaceKeeper();

  useEffect(() => {
    const subscriptions = [
      backgroundLocation.onFix(
        fix => {
          noteSign();
          dispatch(takeFix(fix));
        },
        code => dispatch(reportError(code)),
      ),
      backgroundLocation.onMotionChange(noteSign),
      backgroundLocation.onHeartbeat(() => {
        // The returned fix isn't used here, and a failure is ignored because the next heartbeat
        // asks again.
        backgroundLocation.currentFix().catch(() => undefined);
      }),
    ];
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  }, [dispatch, noteSign]);

  return null;
};
