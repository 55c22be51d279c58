/*
 * Edits the profile of an own dog or vehicle, and saves the profile before any new photo.
 * `DeviceSettings` decides which device is shown: it makes the shown id the active device and
 * mounts `Profile` only when the two agree. `Profile` fills the form from that record, reads the
 * record anew and rebases the form when the store delivers another one. If the list has been read
 * and the device is neither in it nor active, the kept form is forgotten and the way out is taken.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { EmptyList } from '../../components/EmptyList';
import { BigButton } from '../../components/form/BigButton';
import { FormField } from '../../components/form/FormField';
import { FormScroll } from '../../components/form/FormScroll';
import { forgetForm } from '../../components/form/keptForm';
import { useForm } from '../../components/form/useForm';
import { useGiveWay } from '../../components/form/useGiveWay';
import type { PhotoChange } from '../../components/photos';
import { ScreenFrame } from '../../components/ScreenFrame';
import { showFailure } from '../../components/toast';
import { useWayOut } from '../../components/useWayOut';
import { useTranslation } from '../../resources/i18n';
import { useParams } from '../../resources/navigation';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { getActiveDevice } from '../actions';
import { DevicePicture } from '../components/DevicePicture';
import { isVehicle } from '../models';
import { DogFields } from '../profile/DogFields';
import { type DeviceProfile, openProfile, profileRules } from '../profile/profileForm';
import { replacePhoto, saveProfile } from '../profile/saveProfile';
import { VehicleFields } from '../profile/VehicleFields';
import type { DeviceRecord } from '../records';
import { getSensorsInfo } from '../sensors';
import { setActiveDevice } from '../setters';

/**
 * Reads a tracker's record anew, and that of a vehicle once more when its sensors have sent new
 * readings.
 */
const readAnew =
  (device: DeviceRecord): Step<Promise<void>> =>
  async dispatch => {
    // This isn't awaited, so a vehicle's sensors are asked without waiting for the record.
    dispatch(getActiveDevice(device.id));
    if (isVehicle(device) && (await dispatch(getSensorsInfo(device.id))))
      dispatch(getActiveDevice(device.id));
  };

type Props = { device: DeviceRecord; show: (deviceId: number) => void };

const Profile = ({ device, show }: Props) => {
  const { t } = useTranslation();
  const { navigate, isFocused } = useNavigation();
  const dispatch = useAppDispatch();
  const { deviceId = device.id } = useParams<'DeviceSettings'>();

  const form = useForm<DeviceProfile & { photo?: PhotoChange }, boolean>({
    start: openProfile(device),
    rules: profileRules(device),
    keptAs: ['DeviceSettings', { deviceId: device.id }],
    // `photo` has three cases. Undefined leaves the stored photo alone, null has it removed within
    // `saveProfile`, and a picked photo is sent by `replacePhoto` once the profile is saved.
    send: async ({ photo, ...profile }, note) => {
      if (!(await dispatch(saveProfile(device, profile, photo)))) return false;
      if (!photo) return true;
      // The avatar doesn't count as saved until the photo has taken its place.
      const { icon: _, ...saved } = profile;
      note({}, Object.keys(saved) as (keyof typeof saved)[]);
      // A photo takes its time on a weak signal, and the user can go on elsewhere.
      if (isFocused()) navigate('DevicesList');
      return dispatch(replacePhoto(device, photo));
    },
    // False can mean that the profile, the removal of a photo or the upload failed. After a failed
    // upload the other fields are saved already.
    onAnswer: isSaved => {
      if (isSaved) navigate('DevicesList');
      else showFailure('deviceSettings.error.message', { title: 'deviceSettings.error.title' });
    },
  });

  useGiveWay({
    form,
    shown: { deviceId: device.id },
    wanted: { deviceId },
    show: wanted => show(wanted.deviceId),
  });
  useOnChange(device.id, () => {
    dispatch(readAnew(device));
  });
  // The new record goes through `openProfile` just as the start values did, so both have the same
  // shape and defaults.
  useOnChange(device, now => form.rebase(openProfile(now)));

  // The press is logged before the outcome of the submit is known, and the photo is left out of
  // the logged values.
  const save = () => {
    const { photo: _, ...values } = form.values;
    const payload = JSON.stringify({ values });
    dispatch(logAction({ activityId: activity.deviceSettingsSaved, payload }));
    form.submit();
  };

  return (
    <FormScroll>
      <DevicePicture form={form} model={device.model} stored={device.data?.photo} />
      <FormField
        {...form.field('name')}
        placeholder={t('addDevice.input.name')}
        autoCapitalize="words"
      />
      {isVehicle(device) ? <VehicleFields {...{ device, form }} /> : <DogFields form={form} />}
      <BigButton {...form.button} style={{ marginTop: 12 }} onPress={save}>
        {t('save')}
      </BigButton>
    </FormScroll>
  );
};

const activate =
  (deviceId: number): Step =>
  (dispatch, getState) => {
    // A device that is active already is left as it is, so the list's copy doesn't replace a
    // record that was read on its own.
    const { devices, activeDevice } = getState().devicesReducer;
    const device = devices.find(({ id }) => id === deviceId);
    if (device && activeDevice?.id !== deviceId) dispatch(setActiveDevice(device));
  };

/** The profile of an own dog or vehicle. */
const DeviceSettings = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const device = useAppSelector(({ devicesReducer }) => devicesReducer.activeDevice);
  const { deviceId = device?.id } = useParams<'DeviceSettings'>();
  // The state takes the route's id on the first render only. If the route goes from 7 to 8,
  // `shownId` stays 7 until `Profile` calls `show(8)`; then 8 is activated and gets a form of its
  // own.
  const [shownId, show] = useState(deviceId);
  const isListed = useAppSelector(({ devicesReducer }) =>
    devicesReducer.devices.some(({ id }) => id === shownId),
  );
  // The watched value is false until the list holds the device, so a list that arrives late still
  // leads to the activation.
  useOnChange(isListed && shownId, listedId => {
    if (listedId) dispatch(activate(listedId));
  });
  // A form that was kept unsaved may be for a tracker that is somebody else's by now. After a crash or
  // a refused start the list itself is still to come.
  const isRead = useAppSelector(({ devicesReducer }) => devicesReducer.lastFetch !== false);
  // Missing means neither active nor listed, which before the first fetch is only a reason to
  // wait. With no device and no id, both sides are undefined and nothing counts as missing.
  const isMissing = device?.id !== shownId && !isListed;
  const isGone = isMissing && isRead;
  useOnChange(isGone, () => {
    if (isGone) dispatch(forgetForm(['DeviceSettings', { deviceId: shownId }]));
  });
  useWayOut(isGone);
  return (
    <ScreenFrame bgFill title={t('deviceSettings.title')}>
      {device && device.id === shownId && <Profile key={device.id} {...{ device, show }} />}
      {isMissing && !isRead && <EmptyList read="getDevicesCombined" />}
    </ScreenFrame>
  );
};

export default DeviceSettings;
