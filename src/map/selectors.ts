/*
 * Reads the filters and the user's place from the map's state.
 */
import type { RootState } from '../store/types';

/**
 * One shared array: a new `[]` per call would look like a change to `useSelector` and cause
 * needless renders.
 */
const none: never[] = [];

export const mapFilters$ = (state: RootState) => state.mapReducer.mapFilters;
export const rawCurrentPosition$ = (state: RootState) => state.mapReducer.currentPosition;
export const disabledDogFilters$ = (state: RootState) => state.mapReducer.disabledDogFilters;
export const disabledVehiclesFilters$ = (state: RootState) =>
  state.mapReducer.disabledVehiclesFilters;
export const rawDisabledTagFilters$ = (state: RootState) =>
  state.mapReducer.disabledTagFilters ?? none;
