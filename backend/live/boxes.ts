import { imeiOf } from './trackers';

/** The maker's list of hardware, by the type of the unit. */
export const hardware = {
  7: { name: 'Korvalun Vinto' },
  12: { name: 'Teltonika FMC800' },
} as const;

const [VINTO, KALLO] = [7, 12] as const;

export type Box = {
  id: number;
  unit: keyof typeof hardware;
  /** Whether the tracker's data service is paid. */
  license: string;
  /** Why the tracker can't be registered at all. */
  refusal?: { code: number; error: string };
  /** Whether registering it is refused because the user has as many trackers as he may. */
  isOneTooMany?: boolean;
};

const list: Box[] = [
  { id: 111, unit: VINTO, license: 'paid' },
  { id: 112, unit: VINTO, license: 'unpaid' },
  { id: 113, unit: KALLO, license: 'unpaid' },
  // The plans of these two are sold by the phone's store: the build's setting `STORE_PLAN_IMEIS`
  // names them.
  { id: 114, unit: VINTO, license: 'unpaid' },
  { id: 115, unit: VINTO, license: 'unpaid' },
  {
    id: 121,
    unit: VINTO,
    license: 'unpaid',
    refusal: { code: 1105, error: 'The device is not supported' },
  },
  { id: 122, unit: VINTO, license: 'stolen' },
  { id: 123, unit: VINTO, license: 'paid', isOneTooMany: true },
  { id: 124, unit: KALLO, license: 'unpaid', isOneTooMany: true },
];

/**
 * Trackers that nobody has registered yet, by IMEI: one for each way in which registering can go.
 */
export const boxes = new Map(list.map(box => [imeiOf(box.id), box]));
