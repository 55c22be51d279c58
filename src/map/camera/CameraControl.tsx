import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { i18n } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { showInPanel, showMeInPanel } from '../presses';
import { cameraPass } from './cameraPass';
import type { MapCamera } from './createMapCamera';
import { readInputs, useCameraInputs } from './inputs';
import { leaveEverybody } from './leaveEverybody';
import { historyPointOf } from './overviews';
import type { CameraCommand } from './records';
import { findNextRest, noteOwnMove } from './watchView';

const sayUnlocated = () =>
  ConfirmationModalNew.show({
    label: i18n.t('unableToLocale'),
    messages: [{ message: i18n.t('noPositionAvailable') }],
    confirmText: i18n.t('ok'),
  });

const after = (delay: number | undefined, start: () => void) => {
  if (delay) setTimeout(start, delay);
  else start();
};

/**
 * Waits until the map lies still: on their way to a ground Google's maps would stop for this turn. The compass
 * may be on again by then.
 */
export const turnToNorth = async (camera: MapCamera, hasCompass: () => boolean) => {
  await findNextRest(camera);
  if (!hasCompass()) camera.move({ heading: 0 }, 450);
};

const useCommands = (camera: MapCamera) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const store = useStore<RootState>();
  return (command: CameraCommand) => {
    switch (command.do) {
      case 'move':
        return camera.move(command.camera, command.duration, command.isStep);
      case 'turnNorth':
        return turnToNorth(camera, () => store.getState().settingsReducer.showCompassHeading);
      case 'noteOwnMove':
        return noteOwnMove(camera);
      case 'keepInSight':
        return camera.keepInSight(
          () => historyPointOf(readInputs(store.getState())),
          command.duration,
        );
      case 'fit':
        return after(command.delay, () => camera.fit(command.points, command.edgePadding));
      case 'show':
        return dispatch(command.who === 'me' ? showMeInPanel() : showInPanel(command.who));
      case 'sayUnlocated':
        return sayUnlocated();
      case 'leaveEverybody':
        return dispatch(leaveEverybody());
      case 'forgetRouteFit':
        return navigation.setParams({ fitToCoordinates: undefined });
    }
  };
};

/**
 * Moves the camera when a change in the store or in the route asks for it. A component of its own
 * that draws nothing, so that such a change doesn't redraw the map.
 */
export const CameraControl = ({ camera }: { camera: MapCamera }) => {
  const dispatch = useAppDispatch();
  const run = useCommands(camera);
  const inputs = useCameraInputs();
  const previous = useRef(inputs);

  useEffect(() => {
    const { actions, commands } = cameraPass(previous.current, inputs);
    previous.current = inputs;
    actions.forEach(dispatch);
    commands.forEach(run);
  });
  return null;
};
