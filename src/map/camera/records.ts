import type { UnknownAction } from '@reduxjs/toolkit';
import type { GeofenceRecord, NewTagData } from '../../annotations/records';
import type { DeviceRecord } from '../../devices/records';
import type { Camera, EdgePadding } from '../../platform/map/map.types';
import type { MapParams } from '../../resources/navigation';
import type { Point } from '../../resources/utils/geometry';
import type { HistoryRoute } from '../../tracking/records';
import type { ActiveTracking, CenteringType, OwnPosition } from '../records';

/** Everything that can make the camera move. */
export type CameraInputs = {
  devices: DeviceRecord[];
  ownPosition: OwnPosition | null;
  userId?: number;
  /** Whether the camera has gone to the devices once since the user signed in. */
  mapLoaded: boolean;
  activeTracking: ActiveTracking;
  /**
   * The direction that is up while the map turns with the compass, in degrees; null while it
   * doesn't.
   */
  compassHeading: number | null;
  /** Whether the user may turn the map by hand. */
  rotateEnabled: boolean;
  /** Whether a tag is being placed, an outline drawn or a past route shown. */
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
  | {
      do: 'move';
      camera: Partial<Camera>;
      duration: number;
      /** One of many moves along with somebody: the next one comes soon. */
      isStep?: boolean;
    }
  /** Says that the map moves by itself: whoever waits for an answer has not turned to something else. */
  | { do: 'noteOwnMove' }
  /** Turns the map to north once it lies still. */
  | { do: 'turnNorth' }
  /**
   * Keeps the replayed point of a past route in sight, as chosen when the camera is free to move.
   */
  | { do: 'keepInSight'; duration: number }
  | { do: 'fit'; points: Point[]; edgePadding: Partial<EdgePadding>; delay?: number }
  /** Opens the info panel on somebody. */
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
