import { isRefused, isStatus200Reply } from '../../api/backendCall';
import { backendSend } from '../../api/backendSend';
import type { PhotoChange, PickedPhoto } from '../../components/photos';
import { uploadPhoto } from '../../components/photos/uploadPhoto';
import { showFailure, showSuccess } from '../../components/toast';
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

const tellFailure = () =>
  showFailure('deviceSettings.error.message', { title: 'deviceSettings.error.title' });

/** The list and the map show what has been saved. */
const showEverywhere =
  (id: number): Step =>
  dispatch => {
    dispatch(getDevicesCombined());
    dispatch(rerenderDeviceMarker(id));
  };

/** Uploads the photo after the profile is saved. The user doesn't wait for it. */
const replacePhoto =
  ({ id, data }: DeviceRecord, profile: DeviceProfile, photo: PickedPhoto): Step<Promise<void>> =>
  async dispatch => {
    const method = 'handleUploadPhoto DeviceSettings';
    const upload = uploadPhoto({
      method,
      owner: `devices/${id}`,
      photo,
      accepts: isStatus200Reply,
    });
    if (!(await dispatch(upload))) {
      tellFailure();
      // The profile went without an avatar, for the sake of the photo.
      if (data?.icon) await dispatch(putProfile(id, { ...profile, icon: data.icon }));
    }
    dispatch(getActiveDevice(id));
    dispatch(showEverywhere(id));
  };

/** True when it is saved; the user has been told by then. */
export const saveProfile =
  (device: DeviceRecord, profile: DeviceProfile, photo: PhotoChange): Step<Promise<boolean>> =>
  async dispatch => {
    const { id, data } = device;
    const isSaved = await dispatch(putProfile(id, profile));
    const isRemoved = photo === null && Boolean(data?.photo);
    if (!isSaved || (isRemoved && !(await dispatch(deletePhoto(id))))) {
      tellFailure();
      return false;
    }
    if (photo) dispatch(replacePhoto(device, profile, photo));
    dispatch(showEverywhere(id));
    showSuccess('deviceSettings.success.message', { title: 'deviceSettings.success.title' });
    return true;
  };
