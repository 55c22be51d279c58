import type { ThunkAction, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { rootReducer } from '../app/rootReducer';

export type RootState = ReturnType<typeof rootReducer>;

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;

/** "low" when nobody waits for the result, as `refreshAll` says. */
export type Priority = 'low' | undefined;

/** What an action creator returns when it works in steps: `dispatch` gives its result back. */
export type Step<Result = void> = ThunkAction<Result, RootState, Priority, UnknownAction>;
