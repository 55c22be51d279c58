import { useEffect } from 'react';
import { refreshAll } from '../../api/refreshAll';
import { getDevicesCombined } from '../../devices/actions';
import { INTERVALS } from '../../resources/intervals';
import { isMapInFront } from '../../resources/navigation';
import { useConstant } from '../../resources/utils';
import { useAppDispatch } from '../../store/hooks';
import { type RealtimeMessage, refreshesFor } from './refreshes';

const REST_MS = INTERVALS.medium;
const DELAY_MS = 2000;

const createRateLimit = (run: () => void) => {
  let last = 0;
  let waiting: ReturnType<typeof setTimeout> | undefined;

  const cancel = () => {
    clearTimeout(waiting);
    waiting = undefined;
  };
  const runNow = () => {
    cancel();
    last = Date.now();
    run();
  };
  const ask = () => {
    if (Date.now() - last >= REST_MS) runNow();
    else waiting ??= setTimeout(runNow, DELAY_MS);
  };
  return { ask, cancel };
};

/**
 * Many messages ask for the same heavy fetch. After a rest it runs at once; asked sooner, it runs
 * once a little later, however often it is asked for until then.
 */
export const useCustomDebounce = (run: () => void) => {
  const limit = useConstant(() => createRateLimit(run));
  useEffect(() => limit.cancel, [limit]);
  return limit.ask;
};

/** Takes each message of the realtime socket. */
export const useAblyMessageListener = () => {
  const dispatch = useAppDispatch();
  const refreshDevices = useCustomDebounce(() => {
    if (isMapInFront()) dispatch(getDevicesCombined());
  });
  return (message: RealtimeMessage) => dispatch(refreshAll(refreshesFor(message, refreshDevices)));
};
