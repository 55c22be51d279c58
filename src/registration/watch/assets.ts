/*
 * Turns a message from the watch into devices of the backend. Each readable entry is matched with
 * a device in the store: a missing one is created, and a known one gets a new position if it has
 * moved. If one of these calls yields true, the device list is fetched again, once for the whole
 * message. A flag shared by the module lets one message through at a time, and those that come
 * meanwhile are dropped, not queued.
 */
import { backendCall, isStatus200Reply } from '../../api/backendCall';
import { plainClient } from '../../api/client';
import { BASE_URL } from '../../api/config';
import { type Described, flag, number, optional, place, record, text } from '../../api/record';
import { getDevicesCombined } from '../../devices/actions';
import { distance } from '../../resources/utils/geometry';
import type { Step } from '../../store/types';

/** A dog as a handheld tracks it. The watch passes it on. */
const watchAsset = record({
  index: number,
  name: text,
  color: number,
  ...place,
  isCommLost: optional(flag),
  isGPSLost: optional(flag),
  bearingDeg: optional(number),
});
type WatchAsset = Described<typeof watchAsset>;

const GARMIN = 'Garmin';

const motifs = ['beagle', 'husky', 'bullmastiff'];

const variants: [suffix: string, codes: number[]][] = [
  ['', [0, 164, 246, 255]],
  ['-red', [4, 7, 23, 199]],
  ['-green', [27, 32, 56]],
  ['-blue', [72, 88, 132, 192]],
  ['-turquoise', [224, 248]],
];

/** The avatar that comes closest to what the handheld shows. */
export const getIconForGarmin = (index: number, color: number) => {
  // Index 1 with colour 23 gives "husky-red". An unlisted colour such as 5, or an index past the
  // motifs such as 3, gives the plain "beagle".
  const variant = variants.find(([, codes]) => codes.includes(color));
  return variant && motifs[index] ? motifs[index] + variant[0] : motifs[0];
};

const createDevice = ({ name, color, index }: WatchAsset, uniqueId: string) => {
  const url = `${BASE_URL}devices/create`;
  const icon = getIconForGarmin(index, color);
  const sent = { name, color, uniqueId, model: GARMIN, icon };
  const request = () => plainClient.postForm(url, sent);
  return backendCall({ method: url, url, sent, request, accepts: isStatus200Reply });
};

const postPosition = (id: number, { latitude, longitude, bearingDeg }: WatchAsset) => {
  const url = `${BASE_URL}devices/positions`;
  const sent = { id, lat: latitude, lon: longitude, bearing: bearingDeg };
  const request = () => plainClient.post(url, sent);
  return backendCall({ method: url, url, sent, request, accepts: () => true });
};

/** Metres. Less is no movement. */
const STEP = 3;

/** True when the backend has something new. */
const update =
  (asset: WatchAsset): Step<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { userReducer, devicesReducer } = getState();
    // User 7 and index 2 give "7_asset_2". Name and colour are no part of it, so a renamed dog
    // stays the same device.
    const uniqueId = `${userReducer.data.id}_asset_${asset.index}`;
    const device = devicesReducer.devices.find(one => one.uniqueId === uniqueId);
    // The position is not sent along here. A later message posts it, once the store holds the
    // device.
    if (!device) return dispatch(createDevice(asset, uniqueId));
    const isLocated = asset.latitude !== 0 || asset.longitude !== 0;
    if (!isLocated || asset.isCommLost || asset.isGPSLost) return false;
    const { latitude, longitude } = device.position ?? {};
    const isKnown = latitude !== undefined && longitude !== undefined;
    // Measured from the stored position, not from the last message, so slow movement adds up: 2 m
    // are skipped, but 4 m from the same stored point are posted. A device without a position
    // skips this check.
    if (isKnown && distance({ latitude, longitude }, asset) <= STEP) return false;
    return dispatch(postPosition(device.id, asset));
  };

const read = (message: string) => {
  try {
    // Entries that do not fit the record are dropped one by one, while text that is no JSON gives
    // an empty list.
    return Object.values(JSON.parse(message)).flatMap(entry => watchAsset(entry) ?? []);
  } catch {
    return [];
  }
};

let isBusy = false;

/** The dogs of a message become devices, and move. What comes meanwhile is out of date soon. */
export const onMessageRecieved =
  (message: string): Step<Promise<void>> =>
  async dispatch => {
    if (isBusy) return;
    isBusy = true;
    const changes = await Promise.all(read(message).map(asset => dispatch(update(asset))));
    if (changes.includes(true)) await dispatch(getDevicesCombined());
    isBusy = false;
  };
