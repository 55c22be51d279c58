/*
 * Draws the switches for a tracker: one for sharing its position, one kind for commands to the
 * tracker and one for alarms. Turning a switch dispatches a step whose promise tells whether the
 * change was taken. The shown position comes from the store or the tracker's data, not from a
 * state kept here. Only ending the sharing asks the user first.
 */
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { ask } from '../../components/ConfirmationModalNew';
import { SwitchSetting } from '../../components/SwitchSetting';
import { i18n, type TextKey, useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { sharePosition } from '../../tracking/sharing';
import { showRefusal } from '../commands';
import { findTracker } from '../models';
import type { DeviceCommandRecord } from '../records';
import { type AlarmName, type Attribute, setAlarm, setAttribute, type Tracker } from './actions';

type Props = { device: Tracker };

/**
 * Uses `i18n.t` directly, since this runs from a step and not from a component, where the hook
 * would be allowed.
 */
const agreesToStop = () =>
  ask({
    label: i18n.t('stopPosition.title'),
    messages: [{ message: i18n.t('stopDogPosition') }],
    confirmText: i18n.t('yes'),
    cancelText: i18n.t('cancel'),
  });

const switchSharing =
  (id: number, isShared: boolean): Step<Promise<boolean>> =>
  async dispatch => {
    // Logged before the question, so the log holds what the user asked for, even if he then
    // cancels or the request fails.
    const payload = JSON.stringify({ deviceId: id, status: isShared });
    dispatch(logAction({ activityId: activity.deviceSharingSwitched, payload }));
    // Cancelling gives false before anything is sent, and without the message of a refusal.
    if (!isShared && !(await agreesToStop())) return false;
    const isDone = await dispatch(sharePosition({ id }, isShared));
    if (!isDone) showRefusal();
    return isDone;
  };

/** Whether others see where the tracker is. */
export const TrackerSharing = ({ device: { id, sharingPosition } }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // The list in the store comes first, and the `device` passed in counts only while the tracker or
  // its value is not found there. A false from the store is kept, as `??` passes over null and
  // undefined alone.
  const isShared = useAppSelector(
    ({ devicesReducer }) => findTracker(devicesReducer.devices, id)?.sharingPosition,
  );
  return (
    <SwitchSetting
      label={t('sharePosition')}
      value={isShared ?? sharingPosition}
      onSwitch={isOn => dispatch(switchSharing(id, isOn))}
    />
  );
};

/**
 * `satisfies` keeps the exact keys, from which the props below pick their names: the first two are
 * commands, the other three alarms. A name without a label here is refused by the type checker.
 */
const labels = {
  speed_tracking: 'deviceAttributes.attr.speedTracking',
  bark_detector: 'deviceAttributes.attr.onOff',
  low_battery_alarm: 'deviceAttributes.attr.lowBattery',
  geofence_alarm: 'deviceAttributes.attr.geofenceAlarm',
  stop_alarm: 'deviceAttributes.attr.stopAlarm',
} satisfies Partial<Record<Attribute | AlarmName, TextKey>>;

type CommandProps = Props & {
  name: keyof typeof labels & Attribute;
  options: DeviceCommandRecord[];
};

/** A switch that moves only when the tracker has taken the command. */
export const CommandSwitch = ({ device, name, options }: CommandProps) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  return (
    <SwitchSetting
      label={t(labels[name])}
      value={Boolean(device.data?.[name])}
      onSwitch={isOn => dispatch(setAttribute(device, name, Number(isOn), options))}
    />
  );
};

type AlarmProps = Props & { name: keyof typeof labels & AlarmName };

/**
 * Sends 1 for on and 0 for off. `setAlarm` changes the shown settings only after the backend has
 * taken the value.
 */
export const AlarmSwitch = ({ device, name }: AlarmProps) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  return (
    <SwitchSetting
      label={t(labels[name])}
      value={Boolean(device.data?.[name])}
      onSwitch={isOn => dispatch(setAlarm(device, name, Number(isOn)))}
    />
  );
};
