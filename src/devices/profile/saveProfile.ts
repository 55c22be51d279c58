import { isRefused, isStatus200Reply } from '../../api/backendCall';
import { backendSend } from '../../api/backendSend';
import type { PhotoChange, PickedPhoto } from '../../components/photos';
import { uploadPhoto } from '../../components/photos/uploadPhoto';
import { showSuccess } from '../../components/toast';
import type { Step } from '../../store/types';
import { getActiveDevice, getDevicesCombined } from '../actions';
import type { DeviceRecord } from '../records';
import { rerenderDeviceMarker } from '../setters';
import type { DeviceProfile } from './profileForm';

const putProfile = (id: number, body: DeviceProfile) =>
  backendSend({
    method: 'handleSubmitForm DeviceSettings',
    verb: 'put',
    path: `devices/${id}`,
    body,
    accepts: isStatus200Reply,
  });

const deletePhoto = (id: number) =>
  backendSend({
    method: 'handleDeletePhoto DeviceSettings',
    verb: 'delete',
    path: `devices/${id}/delete/photo?aws=1`,
    accepts: ({ data }) => !isRefused(data),
  });

/** The list and the map show what has been saved. */
const showEverywhere =
  (id: number): Step =>
  dispatch => {
    dispatch(getDevicesCombined());
    dispatch(rerenderDeviceMarker(id));
  };

/** Gives the saved profile this photo; false when it could not be sent. */
export const replacePhoto =
  (
    { id, data }: DeviceRecord,
    profile: DeviceProfile,
    photo: PickedPhoto,
  ): Step<Promise<boolean>> =>
  async dispatch => {
    const method = 'handleUploadPhoto DeviceSettings';
    const upload = uploadPhoto({
      method,
      owner: `devices/${id}`,
      photo,
      accepts: isStatus200Reply,
    });
    const isStored = await dispatch(upload);
    // The profile went without an avatar, for the sake of the photo.
    if (!isStored && data?.icon) await dispatch(putProfile(id, { ...profile, icon: data.icon }));
    dispatch(getActiveDevice(id));
    dispatch(showEverywhere(id));
    return isStored;
  };

/** True when all but a new photo is saved, which the user hears then. */
export const saveProfile =
  (device: DeviceRecord, profile: DeviceProfile, photo: PhotoChange): Step<Promise<boolean>> =>
  async dispatch => {
    const { id, data } = device;
    const isSaved = await dispatch(putProfile(id, profile));
    const isRemoved = photo === null && Boolean(data?.photo);
    if (!isSaved || (isRemoved && !(await dispatch(deletePhoto(id))))) return false;
    dispatch(showEverywhere(id));
    showSuccess('deviceSettings.success.message', { title: 'deviceSettings.success.title' });
    return true;
  };
