import { findHunter } from '../devices/models';
import type { DeviceRecord } from '../devices/records';
import { setActiveDevice } from '../devices/setters';
import type { Step } from '../store/types';
import { setSelectedTeamMember } from '../teams/setters';
import { mapFilterValues } from './records';
import { disabledDogFilters$, disabledVehiclesFilters$, mapFilters$ } from './selectors';
import * as set from './setters';

/**
 * Moves the map to a tracker and opens its info panel. A tracker that the filter hides is shown
 * again.
 */
export const showTracker =
  (device: DeviceRecord): Step =>
  (dispatch, getState) => {
    const { id } = device;
    if (disabledDogFilters$(getState()).includes(id)) dispatch(set.setDisabledDogFilters(id));
    if (disabledVehiclesFilters$(getState()).includes(id))
      dispatch(set.setDisabledVehicleFilters(id));
    dispatch(setActiveDevice(device));
    dispatch(set.centreMapOn('activeDevice'));
  };

/**
 * Moves the map to a team member and opens the info panel. If the filter hides the team, it is
 * shown again.
 */
export const showMember =
  (userId: number): Step =>
  (dispatch, getState) => {
    const isLocated = findHunter(getState().devicesReducer.devices, userId) !== undefined;
    if (isLocated && !mapFilters$(getState()).includes(mapFilterValues.team))
      dispatch(set.setMapFilters(mapFilterValues.team));
    dispatch(setSelectedTeamMember(userId));
    dispatch(set.centreMapOn('teamMember'));
  };
