import { findHunter, findTracker } from '../../devices/models';
import { isSamePlace, move, placeOf } from './places';
import type { CameraInputs, CameraStep } from './records';

/** Where somebody is now, once he has moved from a place that was known, or `isAsked` for. */
const newPlace = (
  previous: Parameters<typeof placeOf>[0],
  next: Parameters<typeof placeOf>[0],
  isAsked: boolean,
) => {
  const [from, to] = [placeOf(previous), placeOf(next)];
  return from && to && (isAsked || !isSamePlace(from, to)) ? to : undefined;
};

/** With the compass the map turns around the user even when he follows nobody. */
const isCentredOnMe = ({ activeTracking, compassHeading }: CameraInputs) =>
  activeTracking.type === 'myLocation' || (!activeTracking.type && compassHeading !== null);

export const followMe: CameraStep = (previous, next) => {
  if (!isCentredOnMe(next) || next.isLookingElsewhere) return;
  const { compassHeading } = next;
  const isAsked = compassHeading !== previous.compassHeading || previous.hasHistory;
  const place = newPlace(previous.ownPosition, next.ownPosition, isAsked);
  if (!place) return;
  const duration = compassHeading === null ? 950 : 450;
  return { commands: [move(place, duration, { heading: compassHeading ?? 0 })] };
};

/** Long enough for the last turn with the compass to end. */
const TURN = 500;

/** Without the compass the markers point the way for a map with north up. */
export const turnNorth: CameraStep = (previous, next) =>
  previous.compassHeading !== null && next.compassHeading === null
    ? { commands: [{ do: 'move', camera: { heading: 0 }, duration: 450, delay: TURN }] }
    : undefined;

const follower =
  (type: 'device' | 'hunter', find: typeof findTracker): CameraStep =>
  (previous, next) => {
    const { activeTracking } = next;
    if (activeTracking.type !== type || next.hasHistory) return;
    const placeIn = ({ devices }: CameraInputs) => find(devices, activeTracking.id)?.position;
    // The panel that opens with it must not cover him, even if he never moves.
    const hasBegun = activeTracking !== previous.activeTracking || previous.hasHistory;
    const place = newPlace(placeIn(previous), placeIn(next), hasBegun);
    return place && { commands: [move(place, hasBegun ? 300 : 950)] };
  };

export const followDevice = follower('device', findTracker);

export const followHunter = follower('hunter', findHunter);
