export type ActorKind = 'dog' | 'vehicle' | 'hunter';

export interface CastMember {
  id: number;
  kind: ActorKind;
  name: string;
  /** The tracker's model; it decides in which unit the battery is reported. */
  model?: string;
  /** A dog hunts around this hunter of the cast; without one around the demo user's phone. */
  handler?: number;
  /** A hunter strolls about instead of keeping to the stand. */
  walks?: boolean;
  /** A tracker that is out of reach now and then and delivers its fixes later. */
  losesSignal?: boolean;
  /** Seconds between two fixes of a moving tracker, in steps of 5. */
  fixInterval?: number;
}

/**
 * The demo user's own trackers, the fellow hunters, and the dogs of two of them; then those whose
 * trackers nobody has registered yet.
 */
export const demoCast: CastMember[] = [
  { id: 101, kind: 'dog', name: 'Bella', model: 'Korvalun Vinto' },
  { id: 102, kind: 'dog', name: 'Rex', model: 'Korvalun Vinto' },
  { id: 103, kind: 'dog', name: 'Ronja', model: 'Korvalun Dovra', losesSignal: true },
  { id: 104, kind: 'vehicle', name: 'Truck', model: 'Korvalun Kallo' },
  { id: 201, kind: 'hunter', name: 'Karin Holm', walks: true },
  { id: 202, kind: 'hunter', name: 'Anna Lind' },
  { id: 203, kind: 'hunter', name: 'Olle Berg', walks: true },
  { id: 204, kind: 'hunter', name: 'Erik Norberg' },
  { id: 301, kind: 'dog', name: 'Tyra', model: 'Korvalun Semli Pro 4G', handler: 201 },
  { id: 302, kind: 'dog', name: 'Zorro', model: 'Korvalun Vinto', handler: 203 },
  { id: 111, kind: 'dog', name: 'Freja', model: 'Korvalun Vinto' },
  { id: 112, kind: 'dog', name: 'Loke', model: 'Korvalun Vinto' },
  { id: 113, kind: 'vehicle', name: 'Trailer', model: 'Korvalun Kallo' },
  { id: 114, kind: 'dog', name: 'Saga', model: 'Korvalun Vinto' },
  { id: 115, kind: 'dog', name: 'Odin', model: 'Korvalun Vinto' },
];
