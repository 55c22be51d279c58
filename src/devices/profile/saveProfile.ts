import { isRefused, isStatus200Reply } from '../../api/backendCall';
import { backendSend } from '../../api/backendSend';
import type { PhotoChange, PickedPhoto } from '../../components/photos';
import { deletePhoto } from '../../components/photos/deletePhoto';
import { uploadPhoto } from '../../components/photos/uploadPhoto';
import { showSuccess } from '../../components/toast';
import type { Step } from '../../store/types';
import { getActiveDevice, getDevicesCombined, readDevice } from '../actions';
import type { DeviceRecord } from '../records';
import { rerenderDeviceMarker } from '../setters';
import { type DeviceProfile, openProfile } from './profileForm';

const putProfile = (id: number, body: DeviceProfile) =>
  backendSend({
    method: 'handleSubmitForm DeviceSettings',
    verb: 'put',
    path: `devices/${id}`,
    body,
    accepts: isStatus200Reply,
  });

const removePhoto = (id: number) =>
  deletePhoto({
    method: 'handleDeletePhoto DeviceSettings',
    owner: `devices/${id}`,
    accepts: ({ data }) => !isRefused(data),
  });

/** The list and the map show what has been saved. */
const showEverywhere =
  (id: number): Step =>
  dispatch => {
    dispatch(getDevicesCombined());
    dispatch(rerenderDeviceMarker(id));
  };

/**
 * Gives the profile its avatar back: it was saved without one, for a photo that could not be sent.
 * The profile is read anew, for all else may have been changed on another phone.
 */
const restoreAvatar =
  (id: number, icon: string): Step<Promise<void>> =>
  async dispatch => {
    const device = await dispatch(readDevice(id));
    if (device && !device.data?.icon)
      await dispatch(putProfile(id, { ...openProfile(device), icon }));
  };

/** Sends a new photo for a saved profile. False when the photo could not be sent. */
export const replacePhoto =
  ({ id, data }: DeviceRecord, photo: PickedPhoto): Step<Promise<boolean>> =>
  async dispatch => {
    const method = 'handleUploadPhoto DeviceSettings';
    const upload = uploadPhoto({
      method,
      owner: `devices/${id}`,
      photo,
      accepts: isStatus200Reply,
    });
    const isStored = await dispatch(upload);
    if (!isStored && data?.icon) await dispatch(restoreAvatar(id, data.icon));
    dispatch(getActiveDevice(id));
    dispatch(showEverywhere(id));
    return isStored;
  };

/**
 * Saves a profile except for a new photo, and tells the user. False when something was not saved,
 * which the caller tells.
 */
export const saveProfile =
  (device: DeviceRecord, profile: DeviceProfile, photo: PhotoChange): Step<Promise<boolean>> =>
  async dispatch => {
    const { id, data } = device;
    const isSaved = await dispatch(putProfile(id, profile));
    const isRemoved = photo === null && Boolean(data?.photo);
    if (!isSaved || (isRemoved && !(await dispatch(removePhoto(id))))) return false;
    dispatch(showEverywhere(id));
    showSuccess('deviceSettings.success.message', { title: 'deviceSettings.success.title' });
    return true;
  };
