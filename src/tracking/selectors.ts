/*
 * Divides the stored trails into the signed-in user's own, which is extended to the phone's
 * current position, and those of others, which drop out when their length is set to 0.
 */
import { createSelector } from '@reduxjs/toolkit';
import { userData$ } from '../account/selectors';
import type { TrailPoint } from '../devices/records';
import { mapFilters$, rawCurrentPosition$ } from '../map/selectors';
import { createListSelector } from '../store/createListSelector';
import type { RootState } from '../store/types';

export { mapFilters$, rawCurrentPosition$, userData$ };

export const rawHistoryData$ = (state: RootState) => state.hunterInfoReducer.historyData;
export const rawTrails$ = (state: RootState) => state.hunterInfoReducer.trails;
export const trailDurations$ = (state: RootState) => state.hunterInfoReducer.trailDurations;

/**
 * One shared array, so that repeated empty results are the same object and don't look like a
 * change.
 */
const noPoints: TrailPoint[] = [];

/** The user's own trail. */
export const filteredUserTrail$ = createSelector([rawTrails$, userData$], (trails, user) =>
  trails.find(trail => trail.user_id === user.id),
);

/** The points of the own trail, which ends at the phone. */
export const filteredUserCoordinates$ = createSelector(
  [filteredUserTrail$, rawCurrentPosition$],
  (trail, current) => {
    if (!trail?.positions.length) return noPoints;
    // A coordinate of 0 counts as missing, too.
    if (!current?.latitude || !current.longitude) return trail.positions;
    return [...trail.positions, { latitude: current.latitude, longitude: current.longitude }];
  },
);

/**
 * Whoever has no stored length stays: Number(undefined) is NaN, not 0, while the text '0' does
 * become 0.
 */
export const filteredHuntersTrails$ = createListSelector(
  [rawTrails$, userData$, trailDurations$],
  (trails, user, durations) =>
    trails.filter(({ user_id }) => user_id !== user.id && Number(durations[user_id]) !== 0),
);
