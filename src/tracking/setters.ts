import { setter } from '../store/setter';
import type { Step } from '../store/types';
import {
  type HistoryRoute,
  type HunterInfoState,
  hunterInfoActionType,
  SET_USER_SPEED,
  type ShownRecord,
} from './records';

const action = hunterInfoActionType;

export const setHunterData = setter<ShownRecord>(action.setHunterData);
export const setDeviceInfo = setter<ShownRecord | null>(action.setDeviceInfo);
export const setHunterInfoVisible = setter<boolean>(action.setHunterInfoVisible);
export const setShowDogsExtendedModal = setter<boolean>(action.setShowDogsExtendedModal);
export const setVibroInfoVisible = setter<boolean>(action.setVibroInfoVisible);
export const setHistoryPanelStatus = setter<boolean>(action.setHistoryPanelStatus);
export const setHistoryActiveIndex = setter<number>(action.setHistoryActiveIndex);
export const setHistoryActiveSliderIndex = setter<number>(action.setHistoryActiveSliderIndex);
/** Milliseconds a step. */
export const setHistoryMotionSpeed = setter<number>(action.setHistoryMotionSpeed);
export const setHistoryData = setter<HistoryRoute[]>(action.setHistoryData);
export const resetHistoryData = () => ({ type: action.resetHistoryData });
export const setHistoryBarkingTrails = setter<HunterInfoState['historyBarkingTrails']>(
  action.setHistoryBarkingTrails,
);
/** A fraction of 1. */
export const setHunterBatteryLevel = setter<number>(action.setHunterBatteryLevel);
/** Metres a second. */
export const setUserSpeed = setter<number>(SET_USER_SPEED);

export const setHunterTrailColor = (hunterId: number, color: string) => ({
  type: action.setHunterTrailColor,
  payload: { hunterId, color },
});

/** In seconds. */
export const setHunterTrailDuration = (hunterId: number, duration: number) => ({
  type: action.setHunterTrailDuration,
  payload: { hunterId, duration },
});

/** Another trail length until `time` (ISO text); a duration of -1 ends it. */
export const setRestHunterTrailDuration = (hunterId: number, duration: number, time: string) => ({
  type: action.setRestHunterTrailDuration,
  payload: { hunterId, duration, time },
});

/** Opens the info panel on a device, a hunter or the user's own position. */
export const loadHunterData =
  (record: ShownRecord): Step =>
  dispatch => {
    dispatch({ type: action.setHunterLoading, payload: true });
    dispatch(setHunterData(record));
    dispatch(setHunterInfoVisible(true));
  };
