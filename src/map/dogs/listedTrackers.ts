import { createSelector } from '@reduxjs/toolkit';
import type { DeviceRecord } from '../../devices/records';
import { sayUnlocated } from '../../devices/sayUnlocated';
import { groupedDogDevices$ } from '../../devices/selectors';
import type { Step } from '../../store/types';
import { placeOf } from '../camera/places';
import { disabledDogFilters$, disabledVehiclesFilters$ } from '../selectors';
import { setMapActiveTracking } from '../setters';
import { showTracker } from '../showOnMap';
import { closeOnMapExcept } from '../surfaces';

/**
 * What the dogs button lists: the user's dogs and shared trackers, except those hidden by the
 * filter.
 */
export const listedTrackers$ = createSelector(
  [groupedDogDevices$, disabledDogFilters$, disabledVehiclesFilters$],
  (groups, ...hidden) =>
    Object.values(groups)
      .flat()
      .filter(({ id }) => !hidden.flat().includes(id)),
);

/** Moves the map to the tracker, opens its info panel and follows it from then on. */
export const goToTracker =
  (device: DeviceRecord): Step =>
  dispatch => {
    if (!placeOf(device.position)) {
      sayUnlocated(device);
      return;
    }
    dispatch(closeOnMapExcept('hunter'));
    dispatch(showTracker(device));
    dispatch(setMapActiveTracking('device', device.id));
  };
