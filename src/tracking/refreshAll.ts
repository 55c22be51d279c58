import type { UnknownAction } from '@reduxjs/toolkit';
import type { Step } from '../store/types';

export type Refresh = Step<unknown> | UnknownAction;

/** For refreshes that nobody waits for: each logs its own failure. */
export const refreshAll =
  (refreshes: Refresh[]): Step =>
  dispatch => {
    for (const refresh of refreshes)
      Promise.resolve(dispatch(refresh as Step<unknown>)).catch(() => undefined);
  };
