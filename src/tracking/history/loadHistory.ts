import { isObjectReply } from '../../api/backendCall';
import { backendRead } from '../../api/backendRead';
import {
  anything,
  type Described,
  list,
  number,
  optional,
  orElse,
  partial,
  place,
  record,
  text,
} from '../../api/record';
import { SPEED_COEFFICIENT } from '../../map/constants';
import type { Step } from '../../store/types';
import type { HistoryPoint, ShownRecord } from '../records';
import {
  goToHistoryPoint,
  resetHistoryData,
  setHistoryBarkingTrails,
  setHistoryData,
} from '../setters';
import type { Span } from './span';

const attributes = partial({
  distance: number,
  batteryLevel: number,
  bark: anything,
  barkCount: number,
});

/** Reads a point's attributes, which some points hold as JSON text. */
const attributesOf = (given: unknown): Described<typeof attributes> => {
  try {
    return attributes(typeof given === 'string' ? JSON.parse(given) : given) ?? {};
  } catch {
    return {};
  }
};

/**
 * Members that `toPoint` reads are only named here and not checked twice: a long day has thousands
 * of points.
 */
const routePoint = record({
  ...place,
  id: anything,
  /** Knots. */
  speed: optional(number),
  /** UTC without zone; missing for a point without a time, which is a bend of the way all the same. */
  servertime: optional(text),
  address: optional(anything),
  attributes: optional(anything),
});

const historyReply = record({
  route: list(routePoint),
  /** Metres. */
  totalDistance: orElse(number, 0),
  bpm: orElse(number, 0),
  /** Seconds; false for those who don't bark. */
  barkingTime: orElse<number | false>(given => (given === false ? given : number(given)), 0),
  barkingTrails: orElse(list(list(record(place))), []),
});

const toPoint = (point: Described<typeof routePoint>): HistoryPoint => {
  const { id, latitude, longitude, speed = 0, servertime = '', address } = point;
  const { distance, batteryLevel, bark, barkCount = 0 } = attributesOf(point.attributes);
  return {
    id: String(id),
    latitude,
    longitude,
    speed: speed * SPEED_COEFFICIENT,
    distance,
    batteryLevel,
    address: text(address) ?? null,
    time: servertime,
    isDogBarked: Boolean(bark) || barkCount > 0,
  };
};

const show =
  ({
    route,
    totalDistance,
    bpm,
    barkingTime,
    barkingTrails,
  }: Described<typeof historyReply>): Step =>
  dispatch => {
    const coords = route.map(toPoint);
    const topSpeed = coords.reduce((top, { speed }) => Math.max(top, speed), 0);
    dispatch(
      setHistoryData([
        {
          coords,
          nodes: [],
          totalDistance: Math.round(totalDistance / 100) / 10,
          topSpeed: Math.round(topSpeed),
          bpm,
          barkingTime,
        },
      ]),
    );
    dispatch(setHistoryBarkingTrails(barkingTrails));
  };

const nothing = { route: [] };

const clear = (): Step => dispatch => {
  dispatch(resetHistoryData());
  dispatch(setHistoryBarkingTrails([]));
};

/**
 * Shows where a dog, vehicle or person was. A former route of another time or dog leaves the map at
 * once, whatever comes of the request. The playback begins anew in any case.
 */
export const loadHistory =
  ({ id, user_id }: ShownRecord, { from, to }: Span, isSame = false): Step<Promise<unknown>> =>
  dispatch => {
    dispatch(goToHistoryPoint(0));
    if (!isSame) dispatch(clear());
    const whose = user_id ? `user/${user_id}` : `device/${id}`;
    const when = `from=${from.toISOString()}&to=${to.toISOString()}`;
    return dispatch(
      backendRead({
        method: 'fetchHistory',
        path: ({ hunterInfoReducer }) =>
          hunterInfoReducer.historyPanelStatus &&
          `history/${whose}?${when}&interval=60&trim=200&version=3`,
        // A refusal means that there is nothing to show.
        accepts: isObjectReply,
        pick: body => (body.status === 200 ? body.data : nothing),
        reply: historyReply,
        into: show,
      }),
    );
  };
