import type { StoredRecord } from '../store/persistence';
import type { RootState } from '../store/types';

type Slice = keyof RootState & string;

const wholeSlices: Slice[] = [
  'chatReducer',
  'contactsReducer',
  'guideReducer',
  'huntReducer',
  'introReducer',
  'mapReducer',
  'notificationReducer',
  'subscriptionReducer',
  'tagReducer',
  'teamReducer',
  'vibrationReducer',
];

/** Each start signs in anew, so the ids of a finished session are not worth a thief's look. */
const withoutSessionIds = (user: RootState['userReducer']) => {
  const { PHPSESSID: _php, JSESSIONID: _java, ...data } = user.data;
  return { ...user, data };
};

/** An alert that was open when the app ended is not open now. */
const withoutOpenAlert = ({ netWorkErrorVisible: _, ...settings }: RootState['settingsReducer']) =>
  settings;

const withoutTrails = ({ trails: _, ...devices }: RootState['devicesReducer']) => devices;

const trailSettings = (hunter: RootState['hunterInfoReducer']) => ({
  showInProfile: hunter.showInProfile,
  trailColors: hunter.trailColors,
  trailDurations: hunter.trailDurations,
  trailResetDurations: hunter.trailResetDurations,
});

const listOrMap = ['list', 'record'] as const;
const trailMaps = {
  trailColors: listOrMap,
  trailDurations: listOrMap,
  trailResetDurations: listOrMap,
};

/** "root" lies in one entry a slice, so that a change writes no more than its own slice. */
export const storedRecords: StoredRecord<RootState>[] = [
  ...wholeSlices.map(slice => ({ key: `root/${slice}`, slice })),
  {
    key: 'root/userReducer',
    slice: 'userReducer',
    keep: withoutSessionIds,
    changing: { rememberMe: ['text', 'number'] },
  },
  { key: 'root/settingsReducer', slice: 'settingsReducer', keep: withoutOpenAlert },
  { key: 'root/hunterInfoReducer', slice: 'hunterInfoReducer', changing: trailMaps },
  { key: 'hunter', slice: 'hunterInfoReducer', keep: trailSettings, changing: trailMaps },
  { key: 'devicesReducer', slice: 'devicesReducer', keep: withoutTrails },
];
