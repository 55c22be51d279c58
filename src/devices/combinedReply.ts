import { isObject } from '../api/backendCall';
import type {
  BarkingTrail,
  BarkRecord,
  DeviceRecord,
  DeviceTrail,
  HunterTrail,
  TrailPoint,
} from './records';

/** Everything on the map that moves. */
export type CombinedReply = {
  devices: DeviceRecord[];
  deviceTrails: DeviceTrail[];
  barkingDevices: number[];
  barks: BarkRecord[];
  hunterTrails: HunterTrail[];
  barkingTrails: BarkingTrail[];
};

const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

const recordsOf = <Entry>(value: unknown) => listOf(value).filter(isObject) as Entry[];

const isPoint = (value: unknown) =>
  isObject(value) && typeof value.latitude === 'number' && typeof value.longitude === 'number';

const lineOf = (value: unknown) => listOf(value).filter(isPoint) as TrailPoint[];

const withLine = <Trail extends { positions: TrailPoint[] }>(trail: Trail) => ({
  ...trail,
  positions: lineOf(trail.positions),
});

const named = (device: DeviceRecord) =>
  typeof device.name === 'string' ? device : { ...device, name: String(device.name ?? '') };

/** One entry at fault must not take the whole map along, so what can't be drawn is left out. */
const soundPart = (body: Record<string, unknown>): CombinedReply => ({
  devices: recordsOf<DeviceRecord>(body.devices).map(named),
  deviceTrails: recordsOf<DeviceTrail>(body.deviceTrails).map(withLine),
  barkingDevices: listOf(body.barkingDevices) as number[],
  barks: recordsOf(body.barks),
  hunterTrails: recordsOf<HunterTrail>(body.hunterTrails).map(withLine),
  barkingTrails: recordsOf<BarkingTrail>(body.barkingTrails).map(trail => ({
    ...trail,
    positions: listOf(trail.positions).map(lineOf),
  })),
});

const isAnswer = (body: unknown): body is Record<string, unknown> => {
  if (!isObject(body) || !Array.isArray(body.devices)) return false;
  const { deviceTrails, barkingDevices, barks, hunterTrails, barkingTrails } = body;
  const others = [deviceTrails, barkingDevices, barks, hunterTrails, barkingTrails];
  return others.every(list => Array.isArray(list ?? []));
};

let last: { text: string; reply: CombinedReply } | undefined;

/**
 * Gives back the text of a refusal. A reply that says what the last one said gives the same lists
 * again: they are neither parsed nor compared with those in the slices.
 */
export const readCombinedReply = (text: string) => {
  if (last?.text === text) return last.reply;
  try {
    const body: unknown = JSON.parse(text);
    if (!isAnswer(body)) return text;
    last = { text, reply: soundPart(body) };
    return last.reply;
  } catch {
    return text;
  }
};
