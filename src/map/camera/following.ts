import { findHunter, findTracker } from '../../devices/models';
import { isSamePlace, move, placeOf } from './places';
import type { CameraInputs, CameraStep } from './records';

/**
 * The place to move to: the new place if it differs from the previous one, or in any case when
 * `isAsked`.
 */
const newPlace = (
  previous: Parameters<typeof placeOf>[0],
  next: Parameters<typeof placeOf>[0],
  isAsked: boolean,
) => {
  const [from, to] = [placeOf(previous), placeOf(next)];
  return from && to && (isAsked || !isSamePlace(from, to)) ? to : undefined;
};

/**
 * Whether the map stays centred on the user. A map that turns with the compass does so even without
 * following.
 */
const isCentredOnMe = ({ activeTracking, compassHeading }: CameraInputs) =>
  activeTracking.type === 'myLocation' || (!activeTracking.type && compassHeading !== null);

export const followMe: CameraStep = (previous, next) => {
  if (!isCentredOnMe(next) || next.isLookingElsewhere) return;
  const { compassHeading } = next;
  const isAsked = compassHeading !== previous.compassHeading || previous.isLookingElsewhere;
  const place = newPlace(previous.ownPosition, next.ownPosition, isAsked);
  if (!place) return;
  const duration = compassHeading === null ? 950 : 450;
  const heading = compassHeading ?? 0;
  return { commands: [{ ...move(place, duration, { heading }), isStep: true }] };
};

/**
 * Whether the user has switched rotation off. While a past route is open, it is only off for a
 * while.
 */
const isRotationSwitchedOff = (previous: CameraInputs, next: CameraInputs) =>
  previous.rotateEnabled && !next.rotateEnabled && !next.isLookingElsewhere;

/** Turns the map back to north when the user switches off the compass or the turning by hand. */
export const turnNorth: CameraStep = (previous, next) =>
  next.compassHeading === null &&
  (previous.compassHeading !== null || isRotationSwitchedOff(previous, next))
    ? { commands: [{ do: 'turnNorth' }] }
    : undefined;

const follower =
  (type: 'device' | 'hunter', find: typeof findTracker): CameraStep =>
  (previous, next) => {
    const { activeTracking } = next;
    if (activeTracking.type !== type || next.isLookingElsewhere) return;
    const placeIn = ({ devices }: CameraInputs) => find(devices, activeTracking.id)?.position;
    // When the following begins, the map also goes to somebody who stands still, as the panel that
    // opens might cover him.
    const hasBegun = activeTracking !== previous.activeTracking || previous.isLookingElsewhere;
    const place = newPlace(placeIn(previous), placeIn(next), hasBegun);
    return place && { commands: [{ ...move(place, hasBegun ? 300 : 950), isStep: !hasBegun }] };
  };

export const followDevice = follower('device', findTracker);

export const followHunter = follower('hunter', findHunter);
