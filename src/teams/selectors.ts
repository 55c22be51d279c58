import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../store/types';

export const userTeams$ = (state: RootState) => state.teamReducer.teams;
export const sharedTeams$ = (state: RootState) => state.teamReducer.sharedTeams;

export const allTeams$ = createSelector([userTeams$, sharedTeams$], (own, shared) => [
  ...own,
  ...shared,
]);

/** The team whose ground, tags and hunt the map shows. */
export const activeTeam$ = (state: RootState) =>
  allTeams$(state).find(({ id }) => id === state.teamReducer.activeTeam);

/**
 * True when the active team is in no list: the user has left it, it was deleted, or it is newer
 * than the lists.
 */
export const isTeamLost = (state: RootState) =>
  state.teamReducer.activeTeam !== null && !activeTeam$(state);
