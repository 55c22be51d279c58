import { getRandomBytes } from 'expo-crypto';
import { deviceInfo } from '../platform/deviceInfo';
import { setSetDeviceUniqueId } from '../settings/setters';
import type { Step } from '../store/types';

const SHORTEST_ID = 10;

/** A UUID of version 4, made by hand: at an unsafe address a browser gives random bytes, but no UUID. */
const randomUUID = () => {
  const bytes = getRandomBytes(16);
  bytes[6] = (bytes[6] & 0x0f) | 0x40;
  bytes[8] = (bytes[8] & 0x3f) | 0x80;
  const digits = Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('');
  return digits.replace(/(.{8})(.{4})(.{4})(.{4})(.{12})/, '$1-$2-$3-$4-$5');
};

/** The id by which the realtime server knows this phone: made once, kept with the settings. */
export const ensureDeviceId = (): Step<Promise<void>> => async (dispatch, getState) => {
  if (getState().settingsReducer.deviceUniqueId) return;
  const own = await deviceInfo.uniqueId().catch(() => '');
  dispatch(setSetDeviceUniqueId(own?.length >= SHORTEST_ID ? own : randomUUID()));
};
