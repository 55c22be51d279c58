import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../store/types';

export const userTeams$ = (state: RootState) => state.teamReducer.teams;
export const sharedTeams$ = (state: RootState) => state.teamReducer.sharedTeams;

export const allTeams$ = createSelector([userTeams$, sharedTeams$], (own, shared) => [
  ...own,
  ...shared,
]);
