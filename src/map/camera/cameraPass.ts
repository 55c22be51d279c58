import { followDevice, followHunter, followMe, turnNorth } from './following';
import {
  fitDevices,
  fitHistory,
  fitRedirectedOutline,
  fitRoutePoints,
  goToHistoryPoint,
} from './overviews';
import type { CameraInputs, CameraStep, PassResult } from './records';
import {
  fitOutline,
  fitTeamGround,
  goToActiveDevice,
  goToNewTag,
  goToTeamMember,
  takeRequest,
} from './requests';

/** Of two moves in one pass the later one has the last word. */
const steps: CameraStep[] = [
  fitDevices,
  takeRequest,
  goToActiveDevice,
  goToTeamMember,
  fitOutline,
  fitTeamGround,
  goToNewTag,
  followMe,
  turnNorth,
  followDevice,
  followHunter,
  fitHistory,
  goToHistoryPoint,
  fitRedirectedOutline,
  fitRoutePoints,
];

/**
 * Every move that the app itself makes. The actions are for the store and come first: they take the
 * requests back that are answered here, so that the next pass finds none of them.
 */
export const cameraPass = (previous: CameraInputs, next: CameraInputs): PassResult => {
  const results = steps.map(step => step(previous, next));
  return {
    actions: results.flatMap(result => result?.actions ?? []),
    commands: results.flatMap(result => result?.commands ?? []),
  };
};
