/*
 * Holds the state of the info panel, the trails and the played history, and maps each action of
 * the setters to a new state. Changes of the shown record go through `show`, which also ends the
 * loading. Its commands are chosen from `allCommands` by rights and model, either when the record
 * is set or when the list arrives later, so the two may come in any order. Signing out and a crash
 * both return to `initial`, apart from the fields that they name.
 */
import { keepIdentity } from '../store/keepIdentity';
import { crashed, makeReducer, merge, on, put, refreshList, signedOut } from '../store/makeReducer';
import type { HunterData, ShownRecord, HunterInfoState as State } from './records';
import * as set from './setters';

/**
 * An empty array typed as a record. Three fields share it, so a handler must replace it and never
 * write into it.
 */
const nothingChosen = [] as unknown as Record<string, never>;

/**
 * Serves as the start and again whenever the history's panel opens or closes, which also sets the
 * speed back to 1000 ms a step. The list holds one empty route, so its first element exists before
 * anything is loaded.
 */
const noHistory = {
  historyActiveIndex: 0,
  historyActiveSliderIndex: 0,
  historyMotionSpeed: 1000,
  historyData: [{ coords: [], nodes: [], totalDistance: 0, topSpeed: 0, barkingTime: 0, bpm: 0 }],
  historyBarkingTrails: [],
} satisfies Partial<State>;

/**
 * A field added here is reset by signing out and by a crash unless their handlers at the end of
 * the reducer pick it out.
 */
const initial: State = {
  ...noHistory,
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
  showInProfile: [],
  hunterInfoVisible: false,
  hunterInfoBSTS: 0,
  vibroInfoVisible: false,
  dogsExtentedModal: false,
  allCommands: [],
  userSpeed: 0,
};

/**
 * A record equal to the shown one keeps its old object, so whatever depends on `hunterData` sees
 * no change after a refresh without news.
 */
const show = (state: State, record: HunterData): State => ({
  ...state,
  isLoading: false,
  hunterData: keepIdentity(state.hunterData, record),
});

/** Only who may change a tracker's settings gets its commands. */
const commandsFor = ({ myDevice, sharingAdmin, data }: ShownRecord, { allCommands }: State) =>
  (myDevice || sharingAdmin) && data?.model
    ? allCommands.filter(command => command.model_name === data.model)
    : [];

/**
 * Made outside the reducer's list because the handler below needs its result to go on with.
 */
const setAllCommands = refreshList<State, 'allCommands'>('allCommands');

/**
 * A refresh without an interval shows 5, whatever was there before. Signing out keeps the colours
 * and `showInProfile`; a crash keeps the trail lengths as well.
 */
export const hunterInfoReducer = makeReducer<State>(initial, [
  on(set.setHunterLoading, put('isLoading')),
  on(set.setHunterData, (state, record) =>
    show(state, { ...record, commands: commandsFor(record, state) }),
  ),
  // Keeps the settings that the panel has loaded: a refresh brings only those two anew.
  on(set.updateHunterData, (state, fresh) =>
    show(state, {
      ...fresh,
      commands: state.hunterData?.commands ?? [],
      data: {
        ...state.hunterData?.data,
        update_interval: fresh.data?.update_interval ?? 5,
        duration: fresh.data?.duration,
      },
    }),
  ),
  on(set.setHunterExtraData, (state, { commands, data }) =>
    show(state, { ...state.hunterData, commands: commands ?? [], data: data ?? {} }),
  ),
  on(set.setDeviceInfo, (state, deviceInfo) => ({ ...state, isLoading: false, deviceInfo })),
  on(set.setHunterInfoVisible, (state, hunterInfoVisible) => ({
    ...state,
    hunterInfoVisible,
    hunterInfoBSTS: Date.now(),
  })),
  on(set.setHunterTrail, put('trail')),
  on(set.setHunterTrailColor, merge('trailColors')),
  on(set.setHunterTrailDuration, merge('trailDurations')),
  on(set.setRestHunterTrailDuration, merge('trailResetDurations')),
  on(set.setHunterBatteryLevel, put('batteryLevel')),
  on(set.setHunterSignalStrength, put('signalStrength')),
  // The loaded route is dropped whenever the history's panel opens or closes.
  on(set.setHistoryPanelStatus, (state, historyPanelStatus) => ({
    ...state,
    ...noHistory,
    historyPanelStatus,
  })),
  on(set.setHistoryActiveIndex, put('historyActiveIndex')),
  on(set.setHistoryActiveSliderIndex, put('historyActiveSliderIndex')),
  on(set.setHistoryMotionSpeed, put('historyMotionSpeed')),
  on(set.setHistoryData, (state, historyData) => ({
    ...state,
    historyData,
    historyActiveIndex: 0,
  })),
  on(set.resetHistoryData, state => ({
    ...state,
    historyData: initial.historyData,
    historyActiveIndex: 0,
  })),
  on(set.setHistoryBarkingTrails, put('historyBarkingTrails')),
  on(set.setShowInProfile, put('showInProfile')),
  on(set.setVibroInfoVisible, put('vibroInfoVisible')),
  on(set.setShowDogsExtendedModal, put('dogsExtentedModal')),
  on(set.setHunterTrails, refreshList('trails')),
  // The panel may have opened before the list of commands came.
  on(set.setAllCommands, (state, list) => {
    const next = setAllCommands(state, list);
    const { hunterData } = next;
    // With the state unchanged the commands of the panel still hold, and without a record there
    // are none to choose.
    if (next === state || !hunterData) return next;
    // The choice has to be made from `next`, since `state` still has the former list.
    return { ...next, hunterData: { ...hunterData, commands: commandsFor(hunterData, next) } };
  }),
  on(set.setUserSpeed, put('userSpeed')),
  on(signedOut, ({ showInProfile, trailColors }) => ({ ...initial, showInProfile, trailColors })),
  on(crashed, ({ showInProfile, trailColors, trailDurations, trailResetDurations }) => ({
    ...initial,
    showInProfile,
    trailColors,
    trailDurations,
    trailResetDurations,
  })),
]);
