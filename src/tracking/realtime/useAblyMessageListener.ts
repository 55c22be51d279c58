/*
 * Turns a realtime message into refreshes and dispatches them against the state at that moment,
 * while refreshes of the devices go through one shared rate limit.
 */
import { getDevicesCombined } from '../../devices/actions';
import { isMapInFront } from '../../resources/navigation';
import { useAppDispatch } from '../../store/hooks';
import type { Step } from '../../store/types';
import { refreshAll } from '../refreshAll';
import type { RealtimeMessage } from './readMessage';
import { refreshesFor } from './refreshes';
import { useCustomDebounce } from './useCustomDebounce';

const answer =
  (message: RealtimeMessage, devices: Step): Step =>
  (dispatch, getState) => {
    dispatch(refreshAll(refreshesFor(message, devices, getState())));
  };

/** Takes each message of the realtime socket. */
export const useAblyMessageListener = () => {
  const dispatch = useAppDispatch();
  // The map is checked when the limited call runs, which can be two seconds after the message, not
  // when it is asked for.
  const refreshDevices = useCustomDebounce(() => {
    if (isMapInFront()) dispatch(getDevicesCombined());
  });
  return (message: RealtimeMessage) => dispatch(answer(message, refreshDevices));
};
