/*
 * Takes a sensor's address, typed or scanned, and binds the sensor to a slot of a tracker. Both
 * sources pass through `addressIn`, so the form holds nothing but hex digits, and it can be sent
 * only when the address is whole. Sending covers the screen with an overlay while `bind` talks to
 * the backend and shows a toast with the outcome. The screen is left only after a success.
 */
import { useNavigation } from '@react-navigation/native';
import { BigButton } from '../../components/form/BigButton';
import { FormField } from '../../components/form/FormField';
import { useForm } from '../../components/form/useForm';
import { useOverlay } from '../../components/OverlayProvider';
import { showToast, toastConfigs } from '../../components/toast';
import { getActiveDevice, getDevicesCombined } from '../../devices/actions';
import { removeCommandFromQueue } from '../../devices/commands';
import { updateSensorMacAddress } from '../../devices/sensors';
import { i18n, useTranslation } from '../../resources/i18n';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import type { Step } from '../../store/types';

/**
 * A MAC address has six bytes of two hex digits each. Separators don't count, as `addressIn` drops
 * them before it cuts: "0a:1b" becomes "0a1b", with the case of the letters kept.
 */
const LENGTH = 12;

/**
 * The digits of a sensor's address, which is printed with colons, hyphens or nothing between them.
 */
const addressIn = (text: string) => text.replace(/[^\dA-F]/gi, '').slice(0, LENGTH);

/** Binds a sensor to its slot and tells how it went; true when the tracker has taken it. */
const bind =
  (deviceId: number, sensorNumber: string, macAddress: string): Step<Promise<boolean>> =>
  async dispatch => {
    const answer = await dispatch(updateSensorMacAddress(deviceId, sensorNumber, macAddress));
    // Read again after a refusal too, and awaited, so the caller's overlay stays until the device
    // is up to date.
    await dispatch(getActiveDevice(deviceId));
    if (answer.result) {
      showToast({ ...toastConfigs.success, title: i18n.t('done') });
      dispatch(getDevicesCombined());
      return true;
    }
    showToast({
      ...toastConfigs.error,
      visibilityTime: 5000,
      title: i18n.t('deviceAttributes.message.unableToAddSensorTitle'),
      textBody: i18n.fromBackend(answer.error || 'error'),
    });
    // Reached only without a result; after a success the queue is left alone here.
    dispatch(removeCommandFromQueue(deviceId));
    return false;
  };

type Props = {
  deviceId: number;
  /** The tracker's slot that still waits for its sensor. */
  sensorNumber: string;
  scanned?: string;
  onTyping: (isTyping: boolean) => void;
};

export const SensorForm = ({ deviceId, sensorNumber, scanned, onTyping }: Props) => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const { showOverlay, hideOverlay } = useOverlay();
  const { values, change, field, button } = useForm({
    start: { address: '' },
    rules: { address: [] },
    // The overlay is hidden before the result is returned, so it is gone by the time `onAnswer`
    // may leave the screen.
    send: async ({ address }) => {
      showOverlay(t('deviceSettings.sensor.waitPlease'), true);
      const isBound = await dispatch(bind(deviceId, sensorNumber, address));
      hideOverlay();
      return isBound;
    },
    onAnswer: isBound => {
      if (isBound) goBack();
    },
  });
  // Equality is enough, since `addressIn` lets no more than `LENGTH` digits through.
  const isWhole = values.address.length === LENGTH;

  const take = (text: string) => change({ address: addressIn(text) });
  // A scan replaces what has been typed so far, while a missing or empty one leaves the field as
  // it is.
  useOnChange(scanned, text => {
    if (text) take(text);
  });

  return (
    <>
      <FormField
        {...field('address')}
        placeholder={t(
          values.address
            ? 'deviceSettings.input.macAddress'
            : 'deviceSettings.input.enterMacAddress',
        )}
        accessibilityLabel={t('deviceSettings.input.macAddress')}
        autoCapitalize="characters"
        onChangeText={take}
        onSubmitEditing={isWhole ? button.onPress : undefined}
        onFocus={() => onTyping(true)}
        onBlur={() => onTyping(false)}
      />
      <BigButton {...button} disabled={!isWhole}>
        {t('button.add')}
      </BigButton>
    </>
  );
};
