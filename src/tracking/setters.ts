import { createAction } from '@reduxjs/toolkit';
import type { DeviceCommandRecord, DeviceSettings, HunterTrail } from '../devices/records';
import type { Step } from '../store/types';
import * as type from './records';

const action = type.hunterInfoActionType;

export const setHunterLoading = createAction<boolean>(action.setHunterLoading);
export const setHunterData = createAction<type.ShownRecord>(action.setHunterData);
/** What a refresh brings of the record that is shown. */
export const updateHunterData = createAction<type.ShownRecord>(type.hunterType.updateHunterData);
export const setHunterExtraData = createAction<Partial<type.HunterData>>(action.setHunterExtraData);
export const setDeviceInfo = createAction<type.ShownRecord | null>(action.setDeviceInfo);
export const setHunterInfoVisible = createAction<boolean>(action.setHunterInfoVisible);
export const setShowDogsExtendedModal = createAction<boolean>(action.setShowDogsExtendedModal);
export const setVibroInfoVisible = createAction<boolean>(action.setVibroInfoVisible);
export const setAllCommands = createAction<DeviceCommandRecord[]>(type.SET_ALL_COMMANDS);
export const setShowInProfile = createAction<type.HunterInfoState['showInProfile']>(
  action.setShowInProfile,
);

export const setHistoryPanelStatus = createAction<boolean>(action.setHistoryPanelStatus);
export const setHistoryActiveIndex = createAction<number>(action.setHistoryActiveIndex);
export const setHistoryActiveSliderIndex = createAction<number>(action.setHistoryActiveSliderIndex);
/** The map and the slider go to this point of the past route. */
export const goToHistoryPoint =
  (index: number): Step =>
  dispatch => {
    dispatch(setHistoryActiveSliderIndex(index));
    dispatch(setHistoryActiveIndex(index));
  };
/** Milliseconds a step. */
export const setHistoryMotionSpeed = createAction<number>(action.setHistoryMotionSpeed);
export const setHistoryData = createAction<type.HistoryRoute[]>(action.setHistoryData);
export const resetHistoryData = createAction(action.resetHistoryData);
export const setHistoryBarkingTrails = createAction<type.HunterInfoState['historyBarkingTrails']>(
  action.setHistoryBarkingTrails,
);

/** A fraction of 1. */
export const setHunterBatteryLevel = createAction<number>(action.setHunterBatteryLevel);
export const setHunterSignalStrength = createAction<number>(action.setHunterSignalStrength);
/** Metres a second. */
export const setUserSpeed = createAction<number>(type.SET_USER_SPEED);

export const setHunterTrail = createAction<unknown[]>(action.setHunterTrail);
export const setHunterTrails = createAction<HunterTrail[]>(type.sharingActionType.getHunterTrails);
export const setHunterTrailColor = createAction(
  action.setHunterTrailColor,
  (hunterId: number, color: string) => ({ payload: { [hunterId]: color } }),
);
/** In seconds. */
export const setHunterTrailDuration = createAction(
  action.setHunterTrailDuration,
  (hunterId: number, duration: number) => ({ payload: { [hunterId]: duration } }),
);
/** Another trail length until `time` (ISO text); a duration of -1 ends it. */
export const setRestHunterTrailDuration = createAction(
  action.setRestHunterTrailDuration,
  (hunterId: number, duration: number, time: string) => ({
    payload: { [hunterId]: { duration, expirationTime: time } },
  }),
);

/** Opens the info panel on a device, a hunter or the user's own position. */
export const loadHunterData =
  (record: type.ShownRecord): Step =>
  dispatch => {
    dispatch(setHunterLoading(true));
    dispatch(setHunterData(record));
    dispatch(setHunterInfoVisible(true));
  };

/** The open panel and the settings screen show a change at once, not with the next refresh. */
export const changeShownSettings =
  (deviceId: number, changes: DeviceSettings): Step =>
  (dispatch, getState) => {
    const { hunterData, deviceInfo } = getState().hunterInfoReducer;
    const change = (shown: type.ShownRecord) => ({
      ...shown,
      data: { ...shown.data, ...changes },
    });
    if (!hunterData?.hunter && hunterData?.id === deviceId)
      dispatch(setHunterData(change(hunterData)));
    if (deviceInfo?.id === deviceId) dispatch(setDeviceInfo(change(deviceInfo)));
  };
