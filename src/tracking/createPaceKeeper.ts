import { describeFailure } from '../api/backendCall';
import { log } from '../api/log';
import { backgroundLocation } from '../platform/backgroundLocation';
import type { AppDispatch } from '../store/types';

const LONGEST_SILENCE = 600_000;

/**
 * The location service now and then takes a walking hunter for a resting one. When it has been
 * silent for too long it is told that the phone moves.
 */
export const createPaceKeeper = (dispatch: AppDispatch) => {
  let lastSign: number | undefined;
  let hasFailed = false;

  const report = (method: string, failure: unknown) =>
    dispatch(log({ method, error: JSON.stringify({ error: describeFailure(failure) }) }));

  const isSilent = () => lastSign !== undefined && Date.now() - lastSign > LONGEST_SILENCE;

  return {
    noteSign: () => {
      lastSign = Date.now();
    },
    /** After a failure nothing is tried again until then. */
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
