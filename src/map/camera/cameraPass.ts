import { followDevice, followHunter, followMe, turnNorth } from './following';
import {
  fitDevices,
  fitHistory,
  fitRedirectedOutline,
  fitRoutePoints,
  goToHistoryPoint,
} from './overviews';
import type { CameraCommand, CameraInputs, CameraStep, PassResult } from './records';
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
  followDevice,
  followHunter,
  fitHistory,
  goToHistoryPoint,
  fitRedirectedOutline,
  fitRoutePoints,
];

const isShowing = (command: CameraCommand) =>
  command.do === 'fit' || (command.do === 'move' && !command.isStep);

/**
 * Works out how the app moves the camera after a change of its inputs. The actions go to the store
 * before the commands run: they take back the requests answered here, so that the next pass doesn't
 * answer them again.
 */
export const cameraPass = (previous: CameraInputs, next: CameraInputs): PassResult => {
  const results = steps.map(step => step(previous, next));
  const commands = results.flatMap(result => result?.commands ?? []);
  // What is shown is shown with north up: another turn would stop the map on its way there.
  const turn = commands.some(isShowing) ? undefined : turnNorth(previous, next);
  return {
    actions: results.flatMap(result => result?.actions ?? []),
    commands: [...commands, ...(turn?.commands ?? [])],
  };
};
