import type { DeviceRecord } from '../../devices/records';
import type { RootState, Step } from '../../store/types';
import type { ShownRecord } from '../../tracking/records';
import { loadHunterData } from '../../tracking/setters';
import { closeOnMapExcept } from '../surfaces';

const ownRecord = ({ userReducer, mapReducer, hunterInfoReducer }: RootState): ShownRecord => {
  const { id, name, photo, icon, email, phone, country, sharingPosition } = userReducer.data;
  const { latitude, longitude, lastUpdate } = mapReducer.currentPosition ?? {};
  const batteryLevel = Number(hunterInfoReducer.batteryLevel) * 100;
  return {
    isMy: true,
    created: null,
    ...{ latitude, longitude, lastUpdate },
    ...{ name, photo, icon, email, phone, country, sharingPosition },
    user_id: id,
    position: { attributes: { batteryLevel } },
  };
};

const open =
  (record: ShownRecord): Step =>
  dispatch => {
    dispatch(loadHunterData(record));
    dispatch(closeOnMapExcept('hunter'));
  };

/** Opens the info panel on a dog, a vehicle or a hunter, and closes what else lies on the map. */
export const showInPanel = (device: DeviceRecord) =>
  open({ ...device, lastUpdate: device.position?.fixtime });

/** The same for the user himself. */
export const showMeInPanel = (): Step => (dispatch, getState) => {
  dispatch(open(ownRecord(getState())));
};
