/*
 * Draws the part of a profile form that describes a vehicle: its registration number and a row for
 * each temperature sensor. The names are edited through the form, but binding and unbinding a
 * sensor act at once, apart from saving the form. A row with an address offers to delete it, one
 * without opens the QR scanner. Deleting asks first, then blocks the screen with an overlay until
 * the backend has answered and the device has been read again.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { ask } from '../../components/ConfirmationModalNew';
import { FormField } from '../../components/form/FormField';
import type { FormOf } from '../../components/form/useForm';
import { useOverlay } from '../../components/OverlayProvider';
import { RoundButton } from '../../components/RoundButton';
import { Text } from '../../components/Text';
import { showToast, toastConfigs } from '../../components/toast';
import { colors } from '../../resources/colors';
import { i18n, useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import type { Step } from '../../store/types';
import { getActiveDevice, getDevicesCombined } from '../actions';
import { removeCommandFromQueue } from '../commands';
import type { DeviceRecord, SensorEntry } from '../records';
import { readSensors, updateSensorMacAddress } from '../sensors';
import type { DeviceProfile, SensorSlot } from './profileForm';

/**
 * It runs outside of any component, so the texts come from `i18n` directly and not from the hook.
 */
const agreesToDelete = () =>
  ask({
    label: i18n.t('deviceSettings.sensor.deleteTitle'),
    labelFontStyle: { fontSize: 21 },
    messages: [{ message: i18n.t('deviceSettings.sensor.deleteDescription') }],
    messageFontStyle: { fontSize: 17, lineHeight: 23 },
    confirmText: i18n.t('delete'),
    cancelText: i18n.t('cancel'),
  });

/**
 * Removes the sensor's address from the device and tells the user how it went. A failure that the
 * backend reports ends in a toast and not in a rejection, so the caller needn't look at the
 * result.
 */
const unbind =
  (deviceId: number, { tem }: SensorEntry): Step<Promise<void>> =>
  async dispatch => {
    // No new address is passed, only the `tem` of the sensor, which tells the backend call which
    // of the device's sensors is meant.
    const { result, error } = await dispatch(updateSensorMacAddress(deviceId, tem));
    // The device is read again after success and failure alike, and before the toast. As this is
    // awaited, the overlay stays until the fresh data has had its chance to arrive.
    await dispatch(getActiveDevice(deviceId));
    if (result) {
      showToast({ ...toastConfigs.success, title: i18n.t('done') });
      dispatch(getDevicesCombined());
      return;
    }
    // The reason given by the backend is shown in the user's language where there is one,
    // otherwise the general 'error'. It stays for five seconds, as there is more to read than in
    // the success toast.
    showToast({
      ...toastConfigs.error,
      visibilityTime: 5000,
      title: i18n.t('deviceAttributes.message.unableToDeleteSensorTitle'),
      textBody: i18n.fromBackend(error || 'error'),
    });
    // Only a failed attempt takes the command out of the queue; the branch for success has
    // returned by now.
    dispatch(removeCommandFromQueue(deviceId));
  };

type Props = { device: DeviceRecord; form: FormOf<DeviceProfile> };

/**
 * `number` is the position in the list counted from 1. It is meant for labels only, the backend
 * knows the sensor by `tem`.
 */
type SensorProps = Props & { sensor: SensorEntry; number: number };

const SensorRow = ({ device, form, sensor, number }: SensorProps) => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const { showOverlay, hideOverlay } = useOverlay();
  const { type, tem, macAddress } = sensor;
  const name = t('deviceSettings.input.name');

  // The scanner gets the same pair that `unbind` uses, the device's id and the sensor's `tem`, so
  // both act on the same sensor.
  const scan = () =>
    navigate('QrCodeScanner', { sensor: { deviceId: device.id, sensorNumber: tem } });
  // The question comes before the overlay, which would otherwise cover or block it. The overlay
  // goes only after `unbind` is through with its requests.
  const remove = async () => {
    if (!(await agreesToDelete())) return;
    showOverlay(t('deviceSettings.sensor.waitPlease'), true);
    await dispatch(unbind(device.id, sensor));
    hideOverlay();
  };

  // `macAddress` alone decides the label, the action and the icon of the button, and whether the
  // address line is drawn. The number is added to the spoken labels because the rows would sound
  // alike without it. The sensor's type is also the name of its form field, hence the cast.
  return (
    <View style={styles.sensor}>
      <View style={styles.row}>
        <FormField
          {...form.field(type as SensorSlot)}
          placeholder={name}
          accessibilityLabel={`${t('deviceSettings.input.temperatureSensors')}: ${number}`}
          autoCapitalize="sentences"
          boxStyle={{ flex: 1 }}
        />
        <RoundButton
          label={`${t(macAddress ? 'deviceSettings.sensor.deleteTitle' : 'addDevice.scanQr')}: ${number}`}
          size={45}
          onPress={macAddress ? remove : scan}
        >
          <MaterialCommunityIcons
            name={macAddress ? 'delete-outline' : 'qrcode-scan'}
            size={24}
            color={colors.white}
          />
        </RoundButton>
      </View>
      {macAddress ? (
        <Text style={styles.address}>
          {t('deviceSettings.input.macAddress')}: {macAddress}
        </Text>
      ) : null}
    </View>
  );
};

export const VehicleFields = ({ device, form }: Props) => {
  const { t } = useTranslation();
  // The list comes from the device and not from the form, so a sensor that was bound or removed
  // shows up once the device is renewed. An empty list leaves out the heading too.
  const sensors = readSensors(device.data);
  return (
    <>
      <FormField
        {...form.field('registration_number')}
        placeholder={t('deviceSettings.input.registrationNumber')}
        autoCapitalize="characters"
      />
      {sensors.length > 0 && (
        <Text style={styles.heading}>{t('deviceSettings.input.temperatureSensors')}</Text>
      )}
      {sensors.map((sensor, index) => (
        <SensorRow key={sensor.type} number={index + 1} {...{ device, form, sensor }} />
      ))}
    </>
  );
};

const styles = StyleSheet.create({
  heading: { fontFamily: 'Roboto-Bold', fontSize: 18, color: colors.brown, marginTop: 12 },
  sensor: { gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  address: { fontSize: 14, color: colors.textLight, marginLeft: 4 },
});
