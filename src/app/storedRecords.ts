import { INTERVALS } from '../resources/intervals';
import type { StoredRecord } from '../store/persistence';
import type { RootState } from '../store/types';
import { storedKinds } from './storedKinds';

type Slice = keyof RootState & string;

/**
 * Leaves out the sessions' ids, which a thief could use, and the mobile signal: each change of it would
 * write the whole slice, tags and areas included.
 */
const withoutSession = ({ userGsmSignal: _signal, ...user }: RootState['userReducer']) => {
  const { PHPSESSID: _php, JSESSIONID: _java, ...data } = user.data;
  return { ...user, data };
};

/** Leaves out what holds only while the app runs: an open alert or keyboard, the connections. */
const withoutSurroundings = ({
  netWorkErrorVisible: _alert,
  keyboardIsVisible: _keyboard,
  hasNetworkConnection: _network,
  socketsConnected: _socket,
  shouldAblyReconnect: _reconnect,
  ...settings
}: RootState['settingsReducer']) => settings;

/**
 * Leaves out the trackers, which change with every fetch and are stored by themselves, and who
 * barked: that is old news at the next start.
 */
const withoutNews = ({
  devices: _devices,
  trails: _trails,
  barkingTrails: _barkingTrails,
  barkingDevices: _barking,
  barkingDevicesBpm: _bpm,
  barkingDevicesToStop: _toStop,
  lastFetch: _time,
  ...devices
}: RootState['devicesReducer']) => devices;

/** Leaves out the user's place: each start asks for it anew, and a walk would be written step by step. */
const withoutPlace = ({ currentPosition: _, ...map }: RootState['mapReducer']) => map;

/**
 * Leaves out past routes, which may have thousands of points and don't show again at a start, and
 * trails, which are stored by themselves.
 */
const withoutRoutes = ({
  userSpeed: _userSpeed,
  trails: _hunters,
  historyData: _data,
  historyBarkingTrails: _trails,
  historyActiveIndex: _index,
  historyActiveSliderIndex: _slider,
  historyMotionSpeed: _speed,
  ...hunter
}: RootState['hunterInfoReducer']) => hunter;

const trailSettings = (hunter: RootState['hunterInfoReducer']) => ({
  showInProfile: hunter.showInProfile,
  trailColors: hunter.trailColors,
  trailDurations: hunter.trailDurations,
  trailResetDurations: hunter.trailResetDurations,
});

/**
 * Leaves out pages of messages, which are fetched anew, and what is not sent yet, which is stored
 * by itself as a film is large.
 */
const withoutMessages = ({
  messages: _messages,
  attachedFiles: _files,
  unsentTexts: _texts,
  drafts: _drafts,
  ...chat
}: RootState['chatReducer']) => chat;

const keep: { [Slice in keyof RootState]?: (slice: RootState[Slice]) => object } = {
  chatReducer: withoutMessages,
  userReducer: withoutSession,
  settingsReducer: withoutSurroundings,
  hunterInfoReducer: withoutRoutes,
  mapReducer: withoutPlace,
};

/** "root" lies in one entry a slice, so that a change writes no more than its own slice. */
const root = (Object.keys(storedKinds) as Slice[])
  .filter(slice => slice !== 'devicesReducer')
  .map(slice => ({ key: `root/${slice}`, slice, keep: keep[slice] }));

/** What is large comes last: an app that is closed may have time for the first ones only. */
export const storedRecords: StoredRecord<RootState>[] = [
  ...root,
  {
    key: 'unsentTexts',
    slice: 'chatReducer',
    keep: ({ unsentTexts, drafts }: RootState['chatReducer']) => ({ unsentTexts, drafts }),
  },
  {
    key: 'unsentFiles',
    slice: 'chatReducer',
    keep: ({ attachedFiles }: RootState['chatReducer']) => ({ attachedFiles }),
  },
  { key: 'hunter', slice: 'hunterInfoReducer', keep: trailSettings },
  { key: 'devicesReducer', slice: 'devicesReducer', keep: withoutNews },
  {
    key: 'devices',
    slice: 'devicesReducer',
    keep: ({ devices, barkingTrails }: RootState['devicesReducer']) => ({ devices, barkingTrails }),
    rest: INTERVALS.minute,
  },
  {
    key: 'hunterTrails',
    slice: 'hunterInfoReducer',
    keep: ({ trails }: RootState['hunterInfoReducer']) => ({ trails }),
    rest: Number.POSITIVE_INFINITY,
  },
];
