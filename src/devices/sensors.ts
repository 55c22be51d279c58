import { isObjectReply } from '../api/backendCall';
import { backendRead } from '../api/backendRead';
import { backendSend } from '../api/backendSend';
import {
  anything,
  type Described,
  flag,
  list,
  openRecord,
  optional,
  orElse,
  record,
  text,
} from '../api/record';
import { dayjs } from '../resources/dates';
import type { Step } from '../store/types';
import { findTracker } from './models';
import type { DeviceSettings, SensorEntry } from './records';
import { send } from './send';

const sensorEntries = list(openRecord({ type: text, name: optional(text) }));

/** The sensors that a vehicle's settings name; none when the text can't be read. */
export const readSensors = ({ sensors }: Pick<DeviceSettings, 'sensors'> = {}): SensorEntry[] => {
  try {
    return (sensorEntries(JSON.parse(sensors ?? '{}')?.sensors) ?? []) as SensorEntry[];
  } catch {
    return [];
  }
};

/** `rowId` is the id of the tracker's settings. */
export const updateDeviceSensors = (rowId: number, sensors: SensorEntry[]) =>
  send({ method: 'updateDeviceSensors', path: `devices/sensors/${rowId}`, body: { sensors } });

/** `error` is a text key and says why the tracker did not take the sensor. */
const binding = record({ result: orElse(flag, false), error: optional(text) });
type Binding = Described<typeof binding>;

const failed: Binding = { result: false };

/** Binds a sensor to the slot whose `tem` is given; without an address it frees the slot. */
export const updateSensorMacAddress =
  (deviceId: number, sensorNumber: string, macAddress = ''): Step<Promise<Binding>> =>
  async dispatch => {
    const sent = backendSend({
      method: 'updateSensorMacAddress',
      verb: 'put',
      path: `devices/sensor-mac/${deviceId}`,
      body: { sensorNumber, macAddress, remove: !macAddress },
      logsBody: true,
      accepts: isObjectReply,
      reply: binding,
    });
    return (await dispatch(sent)) || failed;
  };

/** Has the backend ask a vehicle what its sensors measure now; true when it has new readings. */
export const getSensorsInfo =
  (deviceId: number): Step<Promise<boolean>> =>
  async dispatch => {
    const read = backendRead({
      method: 'getSensorsInfo',
      path: `devices/sensors-info/${deviceId}`,
      pick: body => body.sensorValues ?? [],
      reply: list(anything),
    });
    const values = await dispatch(read);
    return values !== false && values.length > 0;
  };

/** A broken sensor reports 200 degrees and more, or more than all water that air can hold. */
export const isTemperature = (degrees: number) => Math.abs(degrees) < 200;
export const isHumidity = (percent: number) => percent <= 100;

/** A sensor without a reading sends `null`, which is no 0. */
const readingOf = (value: unknown) =>
  typeof value === 'number' || (typeof value === 'string' && value.trim() !== '')
    ? Number(value)
    : Number.NaN;

const changed = (reading: unknown, old: unknown) => Boolean(reading) && reading !== old;

/** The sensors with what the vehicle has reported last. New readings have the phone's time. */
export const withReadings = (
  sensors: SensorEntry[],
  attributes: Record<string, unknown> = {},
): SensorEntry[] => {
  const now = dayjs().format('YYYY-MM-DD HH:mm:ss');
  return sensors.map(sensor => {
    const next = { ...sensor };
    const temperature = Math.round(readingOf(attributes[sensor.tem]) * 10) / 10;
    if (changed(temperature, sensor.temperature)) next.temUpdate = now;
    if (isTemperature(temperature)) next.temperature = temperature;
    const humidity = readingOf(attributes[sensor.hum]);
    if (changed(humidity, sensor.humidity)) next.humUpdate = now;
    if (isHumidity(humidity)) next.humidity = humidity;
    return next;
  });
};

/** Keeps a vehicle's new readings, with the names and addresses that its sensors have by now. */
export const saveReadings =
  (deviceId: number): Step =>
  (dispatch, getState) => {
    const device = findTracker(getState().devicesReducer.devices, deviceId);
    const { data, position, myDevice, sharingAdmin } = device ?? {};
    if (!data?.id || !(myDevice || sharingAdmin)) return;
    const old = readSensors(data);
    const sensors = withReadings(old, position?.attributes);
    const isNew = sensors.some(
      ({ temUpdate, humUpdate }, index) =>
        temUpdate !== old[index].temUpdate || humUpdate !== old[index].humUpdate,
    );
    if (isNew) dispatch(updateDeviceSensors(data.id, sensors));
  };
