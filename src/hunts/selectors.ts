import { createSelector } from '@reduxjs/toolkit';
import { createListSelector } from '../store/createListSelector';
import type { RootState } from '../store/types';
import type { HuntRecord } from './records';

export const rawHunts$ = (state: RootState) => state.huntReducer.hunts;
export const unselectedHuntTeams$ = (state: RootState) => state.huntReducer.unselectedHuntTeams;
export const activeTeamId$ = (state: RootState) => state.teamReducer.activeTeam;

const startOf = ({ start }: HuntRecord) => Date.parse(`${start.replace(/\s/g, 'T')}Z`);

/** Smallest first; a start that can't be read leaves the hunts in the backend's order. */
const compare = (one: number, other: number) => one - other || 0;

/** Ongoing hunts, then planned ones; among each the one whose start is nearest to now. */
export const plannedHunts$ = createListSelector([rawHunts$], hunts => {
  const now = Date.now();
  const distance = (hunt: HuntRecord) => Math.abs(startOf(hunt) - now);
  return hunts
    .filter(({ ongoing }) => ongoing >= 0)
    .sort((one, other) => other.ongoing - one.ongoing || compare(distance(one), distance(other)));
});

/** Finished hunts, the latest first. */
export const finishedHunts$ = createListSelector([rawHunts$], hunts =>
  hunts
    .filter(({ ongoing }) => ongoing < 0)
    .sort((one, other) => compare(startOf(other), startOf(one))),
);

/**
 * The hunt of the team that the map shows: the one under way, else the first planned one in the
 * backend's order.
 */
export const teamHunt$ = createSelector([rawHunts$, activeTeamId$], (hunts, activeTeam) => {
  const ofTeam = hunts.filter(({ team_id }) => team_id === activeTeam);
  return ofTeam.find(({ ongoing }) => ongoing === 1) ?? ofTeam.find(({ ongoing }) => ongoing === 0);
});

/** True when the user takes part in ongoing hunts, and the map shows the team of none of them. */
export const hasNotSelectedTeam$ = createSelector(
  [unselectedHuntTeams$, activeTeamId$],
  (hunts, activeTeam) => hunts.length > 0 && hunts.every(({ team_id }) => team_id !== activeTeam),
);
