import type { Backend } from '../../backend/backend';
import { personRecord, trackerRecord } from '../../backend/live/records';

const [TRACKERS, HUNTERS, TRAIL] = [200, 100, 300];
const ROW = 15;
/** Degrees between the places of two neighbours, and around each place. */
const [DOWN, ACROSS, ROUND] = [0.002, 0.002, 0.01];

/** Where somebody is: all walk in circles around places of their own. `step` says how far they have come. */
const placeOf = (who: number, step: number) => {
  const angle = who + step / 10;
  return {
    id: step,
    latitude: 61.3 + DOWN * (Math.floor(who / ROW) - 10) + ROUND * Math.sin(angle),
    longitude: 14.6 + ACROSS * ((who % ROW) - 7) + ROUND * Math.cos(angle),
  };
};

const trailOf = (who: number, step: number) => ({
  device_id: who,
  positions: Array.from({ length: TRAIL }, (_, point) => placeOf(who, step - TRAIL + 1 + point)),
});

const idsFrom = (first: number, count: number) =>
  Array.from({ length: count }, (_, index) => first + index);

/** Makes the backend's whole reply for 200 trackers and 100 hunters with their trails. */
export const crowdOf = ({ model }: Backend) => {
  const [, fellow] = model.accounts;
  const mine = { isMine: true, mayChangeIt: true };
  const tracker = trackerRecord(model.live.trackers[0], model.live, mine);
  const hunter = personRecord(fellow, model.live);
  const copy = (record: object & { position?: object | null }, id: number, step: number) => ({
    ...record,
    id,
    name: `Member ${id}`,
    position: { ...record.position, ...placeOf(id, step) },
  });
  const trackers = idsFrom(1, TRACKERS);
  const hunters = idsFrom(TRACKERS + 1, HUNTERS);
  return (step: number) =>
    Buffer.from(
      JSON.stringify({
        devices: [
          ...trackers.map(id => copy(tracker, id, step)),
          ...hunters.map(id => ({ ...copy(hunter ?? {}, id, step), user_id: id })),
        ],
        deviceTrails: trackers.map(id => trailOf(id, step)),
        hunterTrails: hunters.map(id => ({ user_id: id, ...trailOf(id, step) })),
        barkingTrails: [],
        barkingDevices: [],
        barks: [],
      }),
    );
};
