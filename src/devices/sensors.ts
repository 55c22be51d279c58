import { backendRead } from '../api/backendRead';
import { backendSend } from '../api/backendSend';
import { anything, type Described, flag, list, optional, record, text } from '../api/record';
import type { Step } from '../store/types';
import type { DeviceSettings, SensorEntry } from './records';
import { send } from './send';

/** The sensors that a vehicle's settings name; none when the text can't be read. */
export const readSensors = ({ sensors }: Pick<DeviceSettings, 'sensors'> = {}): SensorEntry[] => {
  try {
    const list = JSON.parse(sensors ?? '{}')?.sensors;
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
};

/** `rowId` is the id of the tracker's settings. */
export const updateDeviceSensors = (rowId: number, sensors: SensorEntry[]) =>
  send({ method: 'updateDeviceSensors', path: `devices/sensors/${rowId}`, body: { sensors } });

/** `error` is a text key and says why the tracker did not take the sensor. */
const binding = record({ result: flag, error: optional(text) });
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
      onFailure: 'log',
    });
    const values = await dispatch(read);
    return values !== false && values.length > 0;
  };
