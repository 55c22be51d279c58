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

/** Whom the user can jump to: the own dogs and what others share, but for those that he hides. */
export const listedTrackers$ = createSelector(
  [groupedDogDevices$, disabledDogFilters$, disabledVehiclesFilters$],
  (groups, ...hidden) =>
    Object.values(groups)
      .flat()
      .filter(({ id }) => !hidden.flat().includes(id)),
);

/** The map goes there, opens the info panel and follows. */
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
