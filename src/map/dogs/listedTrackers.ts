import { createSelector } from '@reduxjs/toolkit';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import type { DeviceRecord } from '../../devices/records';
import { groupedDogDevices$ } from '../../devices/selectors';
import { setActiveDevice } from '../../devices/setters';
import { i18n } from '../../resources/i18n';
import type { Step } from '../../store/types';
import { placeOf } from '../camera/places';
import { disabledDogFilters$, disabledVehiclesFilters$ } from '../selectors';
import { centreMapOn, setMapActiveTracking } from '../setters';
import { closeOnMapExcept } from '../surfaces';

/** Whom the user can jump to: the own dogs and what others share, but for those that he hides. */
export const listedTrackers$ = createSelector(
  [groupedDogDevices$, disabledDogFilters$, disabledVehiclesFilters$],
  (groups, ...hidden) =>
    Object.values(groups)
      .flat()
      .filter(({ id }) => !hidden.flat().includes(id)),
);

const sayUnlocated = ({ myDevice }: DeviceRecord) =>
  ConfirmationModalNew.show({
    label: i18n.t('unableToLocale'),
    messages: [
      { message: i18n.t(myDevice ? 'deviceList.noDevicePosition' : 'noDogPositionAvailable') },
    ],
    confirmText: i18n.t('ok'),
    onConfirm: () => undefined,
  });

/** The map goes there, opens the info panel and follows. */
export const goToTracker =
  (device: DeviceRecord): Step =>
  dispatch => {
    if (!placeOf(device.position)) {
      sayUnlocated(device);
      return;
    }
    dispatch(closeOnMapExcept('hunter'));
    dispatch(setMapActiveTracking('device', device.id));
    dispatch(setActiveDevice(device));
    dispatch(centreMapOn('activeDevice'));
  };
