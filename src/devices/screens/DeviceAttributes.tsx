/*
 * Shows the settings of the tracker in `hunterInfoReducer.deviceInfo` and picks the controls by
 * its kind and model. Dogs and vehicles get different alarms, while speed tracking, bark detection
 * and the restart also need matching entries in `allCommands`. Those entries are looked up once
 * per render and handed down to the controls that need them. A dog's settings are read when the
 * controls mount, and the combined device list is fetched again when they unmount.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { ask } from '../../components/ConfirmationModalNew';
import { DropComponent } from '../../components/DropComponent';
import { useRedrawMarkers } from '../../map/useRedrawMarkers';
import { i18n, useTranslation } from '../../resources/i18n';
import { useBusy } from '../../resources/utils/hooks';
import { SettingsScreen } from '../../settings/components/SettingsScreen';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getDevicesCombined } from '../actions';
import { readSettings, setAttribute, type Tracker } from '../attributes/actions';
import { BarkDetector, SpeedAlarm, TemperatureAlarm } from '../attributes/sliders';
import { AlarmSwitch, CommandSwitch, TrackerSharing } from '../attributes/switches';
import { isVehicle, LIRRA4G, SEMLI_4G, TEVRIK_4G, VINTO } from '../models';
import { TrailSettings } from '../panel/TrailSettings';
import type { DeviceCommandRecord } from '../records';

/** The models that can be restarted. */
const REBOOT_MODELS = [VINTO, 'Korvalun Semli Pro', SEMLI_4G, TEVRIK_4G, 'Korvalun Lirra', LIRRA4G];

const agreesToReboot = () =>
  ask({
    label: i18n.t('warning'),
    messages: [{ message: i18n.t('rebootWarning') }],
    messageFontStyle: { fontSize: 18 },
    confirmText: i18n.t('ok'),
    cancelText: i18n.t('button.cancel'),
  });

type Props = { device: Tracker };

const Reboot = ({ device, options }: Props & { options: DeviceCommandRecord[] }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [isPending, whilePending] = useBusy();
  // Nothing is sent unless the user agrees. Only the dispatch is handed to `whilePending`, so the
  // time spent on the question doesn't count as pending.
  const reboot = async () => {
    if (await agreesToReboot())
      await whilePending(dispatch(setAttribute(device, 'reboot', 0, options)));
  };
  return (
    <DropComponent label={t('deviceAttributes.attr.reboot')}>
      <View style={styles.content}>
        <Button loading={isPending} onPress={reboot}>
          {t('deviceAttributes.attr.rebootNow')}
        </Button>
      </View>
    </DropComponent>
  );
};

/** Gives the commands of one kind that the tracker's model knows. */
const useOptions = ({ data }: Tracker) => {
  // The hook reads the store once and returns a plain function, which may therefore be called
  // inside a condition, as is done for `bark_detector`. Commands are matched by `data.model`, not
  // by the record's own `model`, and an empty result hides the control that depends on it.
  const all = useAppSelector(({ hunterInfoReducer }) => hunterInfoReducer.allCommands);
  return (type: string) =>
    all.filter(
      ({ model_name, command_type }) => model_name === data?.model && command_type === type,
    );
};

const Attributes = ({ device }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const optionsOf = useOptions(device);
  const { id, model = '', sharingAdmin } = device;
  const isDog = !isVehicle(device);
  const smart = optionsOf('speed_tracking');
  const sensitivity = optionsOf('bark_sensitivity');
  // A restart needs two matches: the record's `model` must be in `REBOOT_MODELS`, and `data.model`
  // must have a `reboot` command. A record without a model falls back to '', which isn't in that
  // list.
  const reboot = optionsOf('reboot');

  useEffect(() => {
    if (isDog) dispatch(readSettings(id));
  }, [dispatch, id, isDog]);
  // The map and the panel show what has changed here.
  useEffect(
    () => () => {
      // This stands in the cleanup, so the list is fetched once on leaving and not after each
      // switch. A change of tracker also runs it, because the key in `DeviceAttributes` remounts
      // the controls.
      dispatch(getDevicesCombined());
    },
    [dispatch],
  );

  return (
    <>
      {isDog && !sharingAdmin && <TrackerSharing device={device} />}
      {smart.length > 0 && <CommandSwitch device={device} name="speed_tracking" options={smart} />}
      <DropComponent label={t('trails')}>
        <View style={styles.content}>
          <TrailSettings entry={device} />
        </View>
      </DropComponent>
      {isDog && sensitivity.length > 0 && (
        <BarkDetector device={device} switches={optionsOf('bark_detector')} options={sensitivity} />
      )}
      {isDog && (
        <>
          <AlarmSwitch device={device} name="low_battery_alarm" />
          <AlarmSwitch device={device} name="geofence_alarm" />
        </>
      )}
      <SpeedAlarm device={device} />
      {isDog ? (
        <AlarmSwitch device={device} name="stop_alarm" />
      ) : (
        <TemperatureAlarm device={device} />
      )}
      {REBOOT_MODELS.includes(model) && reboot.length > 0 && (
        <Reboot device={device} options={reboot} />
      )}
    </>
  );
};

/**
 * The settings of a tracker. Each change is sent at once, and the user is told whether the tracker
 * has taken it.
 */
const DeviceAttributes = () => {
  const { t } = useTranslation();
  // Without a record, or with one that has no id, only the titled frame appears. The cast to
  // `Tracker` below rests on that check of the id.
  const device = useAppSelector(({ hunterInfoReducer }) => hunterInfoReducer.deviceInfo);
  useRedrawMarkers();
  return (
    <SettingsScreen title={t('deviceAttributes.title')}>
      {device?.id !== undefined && <Attributes key={device.id} device={device as Tracker} />}
    </SettingsScreen>
  );
};

export default DeviceAttributes;

const styles = StyleSheet.create({
  content: { paddingTop: 14, paddingBottom: 8 },
});
