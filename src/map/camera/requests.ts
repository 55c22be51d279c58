/*
 * Turns what the store asks of the map, such as centring on a device or fitting a ground, into
 * commands for the camera. A step here reads only the next inputs, returns undefined when its
 * request is not there, and otherwise pairs camera commands with store actions. Those actions
 * mostly withdraw the request, so that it is not answered again; goToTeamMember instead relies on
 * takeRequest, which lowers the shared in-progress flag.
 */
import { setAnimateToNewTagPosition } from '../../annotations/setters';
import { findHunter } from '../../devices/models';
import { readPolygon } from '../../resources/utils/geometry';
import type { CenteringType } from '../records';
import {
  setMapCenteringInProgress,
  setMapCenteringType,
  setShouldRedrawDeviceMarker,
} from '../setters';
import { allRound, move, moveCloseTo, placeOf, showLand } from './places';
import type { CameraInputs, CameraStep } from './records';

/** A panel over the map needs this long to close. */
const PANEL_CLOSES_MS = 500;

/**
 * The type alone is not enough, because goToTeamMember leaves it set after its answer.
 */
const isAsked = (inputs: CameraInputs, type: CenteringType) =>
  inputs.mapCenteringInProgress && inputs.mapCenteringType === type;

/** Takes the request back, so that it is answered once, even if there is nowhere to go. */
export const takeRequest: CameraStep = (_, { mapCenteringInProgress }) =>
  mapCenteringInProgress ? { actions: [setMapCenteringInProgress(false)] } : undefined;

export const goToActiveDevice: CameraStep = (_, next) => {
  const { activeDevice } = next;
  if (!isAsked(next, 'activeDevice') || !activeDevice?.id) return;
  const place = placeOf(activeDevice.position);
  // Without a position the device is still shown, but the map stays where it is.
  return {
    actions: [setMapCenteringType(null)],
    commands: [{ do: 'show', who: activeDevice }, ...(place ? [moveCloseTo(place, 450)] : [])],
  };
};

export const goToTeamMember: CameraStep = (_, next) => {
  const { selectedTeamMember, userId, ownPosition, devices } = next;
  if (!isAsked(next, 'teamMember') || !selectedTeamMember) return;
  const isMe = selectedTeamMember === userId;
  const member = findHunter(devices, selectedTeamMember);
  // A member who is not among the devices gives undefined: nobody is shown, and the user is told
  // that there is no position.
  const who = isMe ? 'me' : member;
  const place = placeOf(isMe ? ownPosition : member?.position);
  return {
    actions: [setShouldRedrawDeviceMarker(true)],
    commands: [
      ...(who ? [{ do: 'show', who } as const] : []),
      place ? moveCloseTo(place, 950) : { do: 'sayUnlocated' },
    ],
  };
};

export const fitOutline: CameraStep = (_, { mapCenteringType, outline }) =>
  mapCenteringType === 'geofence'
    ? {
        actions: [setMapCenteringType(null)],
        commands: showLand(outline, allRound(100), PANEL_CLOSES_MS),
      }
    : undefined;

export const fitTeamGround: CameraStep = (_, { mapCenteringType, geofences }) =>
  mapCenteringType === 'activeTeamGeofence'
    ? {
        actions: [setMapCenteringType(null)],
        commands: showLand(readPolygon(geofences[0]?.area ?? '').map(placeOf), allRound(100)),
      }
    : undefined;

export const goToNewTag: CameraStep = (_, { newTagToShow }) => {
  if (!newTagToShow) return;
  const place = placeOf(newTagToShow);
  // The request is withdrawn even when the tag has no usable place.
  return {
    actions: [setAnimateToNewTagPosition(false)],
    commands: place ? [move(place, 500)] : [],
  };
};
