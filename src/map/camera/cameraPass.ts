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

/** The camera's rules. If two of them move the map in one pass, the later one wins. */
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
 * Works out how the app moves the camera after a change of its inputs. The actions go to the store
 * before the commands run: they take back the requests answered here, so that the next pass doesn't
 * answer them again.
 */
export const cameraPass = (previous: CameraInputs, next: CameraInputs): PassResult => {
  const results = steps.map(step => step(previous, next));
  return {
    actions: results.flatMap(result => result?.actions ?? []),
    commands: results.flatMap(result => result?.commands ?? []),
  };
};
