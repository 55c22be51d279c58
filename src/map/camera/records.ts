import type { UnknownAction } from '@reduxjs/toolkit';
import type { GeofenceRecord, NewTagData } from '../../annotations/records';
import type { DeviceRecord } from '../../devices/records';
import type { Camera, EdgePadding } from '../../platform/map/map.types';
import type { MapParams } from '../../resources/navigation';
import type { Point } from '../../resources/utils/geometry';
import type { HistoryRoute } from '../../tracking/records';
import type { ActiveTracking, CenteringType, OwnPosition } from '../records';

/** All that can make the camera move. */
export type CameraInputs = {
  devices: DeviceRecord[];
  ownPosition: OwnPosition | null;
  userId?: number;
  /** The camera has gone to the devices once since the sign-in. */
  mapLoaded: boolean;
  activeTracking: ActiveTracking;
  /** Degrees; null while north stays up. */
  compassHeading: number | null;
  /** The user may turn the map by hand. */
  rotateEnabled: boolean;
  /** A tag or an outline is being drawn, or a past route is looked at. */
  isLookingElsewhere: boolean;

  mapCenteringInProgress: boolean;
  mapCenteringType: CenteringType | null;
  activeDevice: DeviceRecord | null;
  selectedTeamMember: number | null;
  outline: Point[];
  geofences: GeofenceRecord[];

  /** Set while a new tag asks to be shown. */
  newTagToShow: NewTagData | null;

  historyRoute?: HistoryRoute;
  historyActiveIndex: number;
} & NonNullable<MapParams['Map']>;

export type CameraCommand =
  | { do: 'move'; camera: Partial<Camera>; duration: number; delay?: number }
  /** The point of a past route that is chosen by then. */
  | { do: 'keepInSight'; duration: number }
  | { do: 'fit'; points: Point[]; edgePadding: Partial<EdgePadding>; delay?: number }
  /** Opens the info panel. */
  | { do: 'show'; who: DeviceRecord | 'me' }
  | { do: 'sayUnlocated' }
  /** Follows nobody from now on, and closes the info panel. */
  | { do: 'leaveEverybody' }
  | { do: 'forgetRouteFit' };

export type PassResult = { actions: UnknownAction[]; commands: CameraCommand[] };

/** One rule of the camera; it gives nothing when it doesn't apply. */
export type CameraStep = (
  previous: CameraInputs,
  next: CameraInputs,
) => Partial<PassResult> | undefined;
