/*
 * Changes what the map shows when the user presses a line of the filter menu, and logs the press
 * after the change. The steps that switch a whole group read the state to choose a direction: one
 * hidden member is enough to show all. Trackers and tag types are stored as lists of what is
 * hidden, ground layers as part of the list of what is shown.
 */
import { type ActivityId, activity } from '../../api/activities';
import { logAction } from '../../api/log';
import type { Step } from '../../store/types';
import { groundLayers, hiddenGrounds, toggleGrounds } from '../groundLayers';
import { disabledDogFilters$, disabledVehiclesFilters$, mapFilters$ } from '../selectors';
import * as set from '../setters';

const note = (activityId: ActivityId, details?: object) =>
  logAction({ activityId, payload: details && JSON.stringify(details) });

export const toggleLayer =
  (filterKey: string): Step =>
  dispatch => {
    dispatch(set.setMapFilters(filterKey));
    dispatch(note(activity.mapFilterToggled, { filterKey }));
  };

/**
 * What the tracker steps need of each list: reading it, switching one id in it, and replacing it
 * whole.
 */
const lists = {
  dogs: {
    hidden$: disabledDogFilters$,
    toggle: set.setDisabledDogFilters,
    store: set.setAllDogFiltersDisabled,
  },
  vehicles: {
    hidden$: disabledVehiclesFilters$,
    toggle: set.setDisabledVehicleFilters,
    store: set.setAllVehicleFiltersDisabled,
  },
};

export type TrackerList = keyof typeof lists;

export const toggleTracker =
  (list: TrackerList, deviceId: number): Step =>
  (dispatch, getState) => {
    // Another user's vehicle may be hidden in the list of dogs, so both lists are searched.
    const holding = Object.values(lists).filter(({ hidden$ }) =>
      hidden$(getState()).includes(deviceId),
    );
    // With 4 hidden under vehicles and the press under dogs, only the vehicles list is switched.
    // An id that neither list holds goes into the list of the press.
    for (const { toggle } of holding.length > 0 ? holding : [lists[list]])
      dispatch(toggle(deviceId));
    dispatch(note(activity.oneAnimalFilter, { deviceId }));
  };

/** Shows all trackers of the list when one is hidden, else hides all. */
export const toggleAllTrackers =
  (list: TrackerList, ids: number[]): Step =>
  (dispatch, getState) => {
    const { hidden$, store } = lists[list];
    dispatch(store(hidden$(getState()).length > 0 ? [] : ids));
    dispatch(note(activity.allAnimalFilters));
  };

export const toggleTagType =
  (type: string): Step =>
  dispatch => {
    dispatch(set.setDisabledTagFilters(type));
    dispatch(note(activity.oneTagFilter, { type }));
  };

/** Shows all tag types when one is hidden, else hides all. */
export const toggleAllTagTypes =
  (types: string[]): Step =>
  (dispatch, getState) => {
    const { disabledTagFilters } = getState().mapReducer;
    dispatch(set.setAllTagFiltersDisabled(disabledTagFilters.length > 0 ? [] : types));
    dispatch(note(activity.allTagFilters));
  };

export const toggleGround =
  (type: string): Step =>
  dispatch => {
    dispatch(toggleGrounds([type]));
    dispatch(note(activity.huntingGroundFilters, { type }));
  };

export const toggleAllGrounds = (): Step => (dispatch, getState) => {
  const hidden = hiddenGrounds(mapFilters$(getState()));
  // Each layer passed on is flipped, so shown layers must not go along with hidden ones. With only
  // sub_area hidden, just that one is flipped.
  dispatch(toggleGrounds(hidden.length > 0 ? hidden : groundLayers));
  // The count is from before the switch: "0" stands for a press that hid all grounds.
  dispatch(note(activity.huntingGroundFilters, { filterKey: String(hidden.length) }));
};
