import { setCreatingStatusTagAction, setGeofences } from '../../annotations/setters';
import { answering, signedIn } from '../../app/testKit';
import { toggleAllGrounds } from '../../map/filter/actions';
import { MapManager } from '../../map/managers';
import { showInPanel } from '../../map/presses';
import { mapFilters$ } from '../../map/selectors';
import { endFollowing, setMapActiveTracking, setMapCenteringInProgress } from '../../map/setters';
import { setShowCompassHeading } from '../../settings/setters';
import { setTeamPanelVisible } from '../setters';
import { chooseOnMap, showActiveGround, showLateGround } from './chooseOnMap';

const isStill = jest.fn(async () => true);

/** Mounts a map that lies still, or not. */
const mountMap = (lies: boolean) => {
  isStill.mockResolvedValue(lies);
  MapManager.ref = { watchView: () => isStill } as Partial<typeof MapManager> as typeof MapManager;
};

afterEach(() => {
  MapManager.ref = null;
});

const ground = { id: 1, name: 'Ground', area: 'POLYGON((61 14, 61 15, 62 15))' };

it('moves the map only to the ground of the team chosen last, once that has come', async () => {
  const store = signedIn();
  store.dispatch(setTeamPanelVisible(true));
  store.dispatch(toggleAllGrounds());
  expect(mapFilters$(store.getState())).not.toContain('hunting_ground');
  answering({
    'GET geofences': ({ query }: { query: Record<string, string> }) =>
      query.teamId === '7' ? [ground] : new Error('Network Error'),
  });
  const isAsked = () => store.getState().mapReducer.mapCenteringInProgress;
  await Promise.all([7, 8].map(team => store.dispatch(chooseOnMap(team))));
  expect(isAsked()).toBe(false);
  const opening = store.dispatch(showActiveGround());
  store.dispatch(setTeamPanelVisible(false));
  await opening;
  expect(isAsked()).toBe(false);

  // A user who has chosen a team wants to see its ground, with or without the panel.
  store.dispatch(setTeamPanelVisible(true));
  const choosing = store.dispatch(chooseOnMap(7));
  store.dispatch(setTeamPanelVisible(false));
  await choosing;
  expect(isAsked()).toBe(true);
  expect(mapFilters$(store.getState())).toContain('hunting_ground');

  // The panel alone doesn't end the compass.
  store.dispatch(setTeamPanelVisible(true));
  store.dispatch(setShowCompassHeading(true));
  await store.dispatch(showActiveGround());
  expect(store.getState().settingsReducer.showCompassHeading).toBe(true);
});

it('moves it also when the ground comes late, but nobody who looks elsewhere by then', async () => {
  const store = signedIn();
  const isAsked = () => store.getState().mapReducer.mapCenteringInProgress;
  answering({});
  await store.dispatch(chooseOnMap(7));
  store.dispatch(setGeofences([ground]));
  await store.dispatch(showLateGround());
  expect(isAsked()).toBe(true);
  store.dispatch(setMapCenteringInProgress(false));
  await store.dispatch(showLateGround());
  expect(isAsked()).toBe(false);

  const followed = () => store.getState().mapReducer.activeTracking.type;
  store.dispatch(setMapActiveTracking('device', 7));
  const choosing = store.dispatch(chooseOnMap(8));
  expect(followed()).toBeNull();
  await choosing;
  store.dispatch(setMapActiveTracking('device', 7));
  await store.dispatch(showLateGround());
  expect([isAsked(), followed()]).toEqual([false, 'device']);

  mountMap(true);
  await store.dispatch(chooseOnMap(8));
  store.dispatch(setGeofences([ground]));
  isStill.mockResolvedValue(false);
  await store.dispatch(showLateGround());
  expect(isAsked()).toBe(false);
});

it.each<[string, (store: ReturnType<typeof signedIn>) => void]>([
  ['sees somebody', ({ dispatch }) => dispatch(showInPanel({ id: 7, name: 'Bella' }))],
  ['aims a tag', ({ dispatch }) => dispatch(setCreatingStatusTagAction(true))],
  ['has moved the map', () => isStill.mockResolvedValue(false)],
])('leaves the map to a user who %s when the ground comes', async (_what, turn) => {
  const store = signedIn();
  mountMap(true);
  answering({ 'GET geofences': [ground] });
  const isAsked = () => store.getState().mapReducer.mapCenteringInProgress;
  const choosing = store.dispatch(chooseOnMap(7));
  turn(store);
  await choosing;
  expect(isAsked()).toBe(false);
});

it('ends the compass only for a ground that there is, and whose user still looks there', async () => {
  const store = signedIn();
  mountMap(false);
  let grounds: unknown = new Error('Network Error');
  answering({ 'GET geofences': () => grounds });
  const isAsked = () => store.getState().mapReducer.mapCenteringInProgress;
  store.dispatch(setShowCompassHeading(true));
  await store.dispatch(chooseOnMap(7));
  await store.dispatch(showLateGround());
  grounds = [];
  await store.dispatch(chooseOnMap(8));
  expect(store.getState().settingsReducer.showCompassHeading).toBe(true);

  grounds = [ground];
  const choosing = store.dispatch(chooseOnMap(9));
  store.dispatch(endFollowing());
  await choosing;
  expect(isAsked()).toBe(false);

  store.dispatch(setShowCompassHeading(true));
  await store.dispatch(chooseOnMap(7));
  expect(isAsked()).toBe(true);
});
