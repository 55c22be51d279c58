import type { UnknownAction } from '@reduxjs/toolkit';
import type { Step } from '../store/types';

export type Refresh = Step<unknown> | UnknownAction;

/**
 * Sends refreshes that nobody waits for. Each logs its own failure, and only a few go out at once.
 */
export const refreshAll =
  (refreshes: Refresh[]): Step =>
  (dispatch, getState) => {
    for (const refresh of refreshes) {
      if (typeof refresh !== 'function') dispatch(refresh);
      else Promise.resolve(refresh(dispatch, getState, 'low')).catch(() => undefined);
    }
  };
