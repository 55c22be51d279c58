/*
 * Checks where a press on the hunting ground item leads, depending on the active team, its owner
 * and whether a ground exists. The first test fills a new store by hand for each case; the second
 * lets the requests run, to check the wait between choosing a team and opening its ground.
 * Navigation, failure messages and logging are mocked, so that their calls can be counted.
 */
import { SET_USER } from '../../account/records';
import { GET_GEOFENCES } from '../../annotations/records';
import { logAction } from '../../api/log';
import { answering, newStore, signedIn } from '../../app/testKit';
import { showFailure } from '../../components/toast';
import { navigate } from '../../resources/navigation';
import { setLastUpdates } from '../../settings/setters';
import { awaitGrounds, chooseTeam } from '../../teams/actions';
import { GET_SHARED_TEAMS, GET_TEAMS } from '../../teams/records';
import { setActiveTeam, setTeams } from '../../teams/setters';
import { goToHuntingGround } from './actions';

jest.mock('../../resources/navigation', () => ({ navigate: jest.fn() }));
jest.mock('../../components/toast', () => ({ showFailure: jest.fn() }));
// Only logAction is replaced. It still has to return an action, because its result is dispatched.
jest.mock('../../api/log', () => ({
  ...jest.requireActual('../../api/log'),
  logAction: jest.fn(() => ({ type: 'LOGGED' })),
}));

/**
 * The outline has latitude before longitude, and the corners below are the same three points in
 * that order.
 */
const ground = { id: 7, name: 'Norrskogen', area: 'POLYGON((59.1 18.1, 59.2 18.2, 59.3 18.1))' };
const corners = [
  { latitude: 59.1, longitude: 18.1 },
  { latitude: 59.2, longitude: 18.2 },
  { latitude: 59.3, longitude: 18.1 },
];

/**
 * The signed-in user has id 1 and owns this team; the shared one belongs to user 2, and the
 * unknown one is in neither list.
 */
const OWN = 10;
const SHARED = 20;
const UNKNOWN = 30;

/** Presses "Hunting ground" and returns what the press has led to. */
const press = (team: number | null, grounds: (typeof ground)[]) => {
  // Without this, the first navigate call and the number of logged actions would include earlier
  // presses.
  jest.clearAllMocks();
  const store = newStore();
  store.dispatch({ type: SET_USER, payload: { id: 1 } });
  store.dispatch({ type: GET_TEAMS, payload: [{ id: OWN, name: 'Ours', user_id: 1 }] });
  store.dispatch({ type: GET_SHARED_TEAMS, payload: [{ id: SHARED, name: 'Theirs', user_id: 2 }] });
  store.dispatch({ type: GET_GEOFENCES, payload: grounds });
  // Marks the grounds as loaded, which goToHuntingGround asks for before it does anything else.
  store.dispatch(setLastUpdates('geofences', 1));
  store.dispatch(setActiveTeam(team));
  store.dispatch(goToHuntingGround());
  return {
    goesTo: jest.mocked(navigate).mock.calls[0],
    draws: store.getState().userReducer.editingGeoFenceStatus,
    isLogged: jest.mocked(logAction).mock.calls.length === 1,
  };
};

it('lets those draw and change a hunting ground who may, and shows it to the others', () => {
  // What a press gives when it leads nowhere: no navigation, no drawing, no log entry.
  const nothing = { goesTo: undefined, draws: false, isLogged: false };
  const outline = { ...ground, coordinates: corners, teamId: OWN };
  const edited = { area: { mode: 'huntingGround', subAreaType: false, outline } };
  // Guests are sent to the map with the corners to fit, and their press is not logged.
  const shown = { ...nothing, goesTo: ['Map', { fitToCoordinates: corners }] };

  expect(press(null, [])).toEqual({ ...nothing, draws: true, isLogged: true });
  expect(press(OWN, [])).toEqual({ ...nothing, draws: true, isLogged: true });
  expect(press(null, [ground])).toEqual({ ...nothing, goesTo: ['GeofenceList'], isLogged: true });
  expect(press(OWN, [ground])).toEqual({
    goesTo: ['CreateGeofence', edited],
    draws: false,
    isLogged: true,
  });
  expect(press(SHARED, [ground])).toEqual(shown);
  // A team that cannot be found has no known owner, so the user counts as a guest.
  expect(press(UNKNOWN, [ground])).toEqual(shown);
  expect(press(SHARED, [])).toEqual(nothing);
});

it('waits for the ground of the team just chosen; a lost answer gives no team a second one', async () => {
  jest.clearAllMocks();
  const store = signedIn();
  store.dispatch(setTeams([{ id: OWN, name: 'Ours', user_id: 1 }]));
  // Keeps hold of the promise's resolve function, so that the test decides when the grounds
  // arrive.
  let answer = (_: unknown) => {};
  const reply = new Promise(resolve => {
    answer = resolve;
  });
  const { asked } = answering({ 'GET geofences': () => reply });
  store.dispatch(chooseTeam(OWN));
  // Begins to wait while the request from chooseTeam is still open.
  const waiting = store.dispatch(awaitGrounds());
  answer([ground]);
  await waiting;
  // Waiting joined the request already under way and did not send a second one.
  expect(asked().filter(call => call === 'GET geofences')).toHaveLength(1);
  // With the grounds there, nothing is left to wait for, and the menu can act at once.
  expect(store.dispatch(awaitGrounds())).toBeUndefined();
  store.dispatch(goToHuntingGround());
  expect(navigate).toHaveBeenCalledWith('CreateGeofence', expect.anything());

  // From here the request for grounds gets no answer.
  answering({});
  store.dispatch(chooseTeam(null));
  await store.dispatch(awaitGrounds());
  store.dispatch(goToHuntingGround());
  // With no grounds known, drawing must not start: the press ends in one failure message.
  expect(store.getState().userReducer.editingGeoFenceStatus).toBe(false);
  expect(showFailure).toHaveBeenCalledTimes(1);
});
