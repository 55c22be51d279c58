import { randomUUID } from 'expo-crypto';
import { deviceInfo } from '../platform/deviceInfo';
import { setSetDeviceUniqueId } from '../settings/setters';
import type { Step } from '../store/types';

const SHORTEST_ID = 10;

/** The id by which the realtime server knows this phone: made once, kept with the settings. */
export const ensureDeviceId = (): Step<Promise<void>> => async (dispatch, getState) => {
  if (getState().settingsReducer.deviceUniqueId) return;
  const own = await deviceInfo.uniqueId().catch(() => '');
  dispatch(setSetDeviceUniqueId(own?.length >= SHORTEST_ID ? own : randomUUID()));
};
