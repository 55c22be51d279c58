import { LOGOUT } from '../store/logout';
import { makeReducer, put } from '../store/makeReducer';
import { refresh, refreshList, setEntry } from '../store/refresh';
import {
  type HunterData,
  type HunterInfoState,
  hunterInfoActionType,
  hunterType,
  SET_ALL_COMMANDS,
  SET_USER_SPEED,
  type ShownRecord,
  sharingActionType,
} from './records';

type State = HunterInfoState;

const nothingChosen = [] as unknown as Record<string, never>;

const initial: State = {
  isLoading: false,
  hunterData: null,
  deviceInfo: null,
  trail: [],
  trails: [],
  trailColors: nothingChosen,
  trailDurations: nothingChosen,
  trailResetDurations: nothingChosen,
  batteryLevel: null,
  signalStrength: null,
  historyPanelStatus: false,
  historyActiveIndex: 0,
  historyActiveSliderIndex: 0,
  historyMotionSpeed: 1000,
  historyData: [{ coords: [], nodes: [], totalDistance: 0, topSpeed: 0, barkingTime: 0, bpm: 0 }],
  historyBarkingTrails: [],
  showInProfile: [],
  hunterInfoVisible: false,
  hunterInfoBSTS: 0,
  vibroInfoVisible: false,
  dogsExtentedModal: false,
  allCommands: [],
  userSpeed: 0,
};

const setLoading = put<State>('isLoading');

const show = (state: State, record: HunterData) =>
  refresh<State>('hunterData')(setLoading(state, false), record);

/** Only who may change a tracker's settings gets its commands. */
const commandsFor = ({ myDevice, sharingAdmin, data }: ShownRecord, { allCommands }: State) =>
  (myDevice || sharingAdmin) && data?.model
    ? allCommands.filter(command => command.model_name === data.model)
    : [];

export const hunterInfoReducer = makeReducer<State>(initial, {
  [hunterInfoActionType.setHunterLoading]: setLoading,
  [hunterType.setHunterData]: (state, record: ShownRecord) =>
    show(state, { ...record, commands: commandsFor(record, state) }),
  // The panel has loaded the settings row itself; a refresh brings only what can change meanwhile.
  [hunterType.updateHunterData]: (state, fresh: ShownRecord) =>
    show(state, {
      ...fresh,
      commands: state.hunterData?.commands ?? [],
      data: {
        ...state.hunterData?.data,
        update_interval: fresh.data?.update_interval ?? 5,
        duration: fresh.data?.duration ?? null,
      },
    }),
  [hunterInfoActionType.setHunterExtraData]: (state, { commands, data }: Partial<HunterData>) =>
    show(state, { ...state.hunterData, commands: commands ?? [], data: data ?? {} }),
  [hunterInfoActionType.setDeviceInfo]: (state, record) =>
    put<State>('deviceInfo')(setLoading(state, false), record),
  [hunterInfoActionType.setHunterInfoVisible]: (state, hunterInfoVisible) => ({
    ...state,
    hunterInfoVisible,
    hunterInfoBSTS: Date.now(),
  }),
  [hunterInfoActionType.setHunterTrail]: put('trail'),
  [hunterInfoActionType.setHunterTrailColor]: (state, { hunterId, color }) =>
    setEntry(state, 'trailColors', hunterId, color),
  [hunterInfoActionType.setHunterTrailDuration]: (state, { hunterId, duration }) =>
    setEntry(state, 'trailDurations', hunterId, duration),
  [hunterInfoActionType.setRestHunterTrailDuration]: (state, { hunterId, duration, time }) =>
    setEntry(state, 'trailResetDurations', hunterId, { duration, expirationTime: time }),
  [hunterInfoActionType.setHunterBatteryLevel]: put('batteryLevel'),
  [hunterInfoActionType.setHunterSignalStrength]: put('signalStrength'),
  [hunterInfoActionType.setHistoryPanelStatus]: put('historyPanelStatus'),
  [hunterInfoActionType.setHistoryActiveIndex]: put('historyActiveIndex'),
  [hunterInfoActionType.setHistoryActiveSliderIndex]: put('historyActiveSliderIndex'),
  [hunterInfoActionType.setHistoryMotionSpeed]: put('historyMotionSpeed'),
  [hunterInfoActionType.setHistoryData]: (state, historyData) => ({
    ...state,
    historyData,
    historyActiveIndex: 0,
  }),
  [hunterInfoActionType.resetHistoryData]: state => ({
    ...state,
    historyData: initial.historyData,
    historyActiveIndex: 0,
  }),
  [hunterInfoActionType.setHistoryBarkingTrails]: put('historyBarkingTrails'),
  [hunterInfoActionType.setShowInProfile]: put('showInProfile'),
  [hunterInfoActionType.setVibroInfoVisible]: put('vibroInfoVisible'),
  [hunterInfoActionType.setShowDogsExtendedModal]: put('dogsExtentedModal'),
  [sharingActionType.getHunterTrails]: refreshList('trails'),
  [SET_ALL_COMMANDS]: refreshList('allCommands'),
  [SET_USER_SPEED]: put('userSpeed'),
  [LOGOUT]: ({ showInProfile, trailColors }) => ({ ...initial, showInProfile, trailColors }),
});
