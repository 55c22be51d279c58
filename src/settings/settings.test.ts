/*
 * Checks on a full store which state survives an ordinary change, a crash and a sign-out. Each
 * test dispatches real actions, and the last two take a snapshot midway: what was set before it is
 * expected to stay, what is set after it to vanish. Comparing the whole state also catches a slice
 * that is kept or reset by mistake.
 */
import { storeCredentials, storeUser } from '../account/setters';
import { newStore } from '../app/testKit';
import { SET_CHAT_BADGES } from '../chat/records';
import { unreadChatMessages$ } from '../chat/selectors';
import { guideTypes } from '../guides/records';
import { setAlreadyShow, setPassedGuide } from '../guides/setters';
import { setMapFilters, setMapRegion, setMapType } from '../map/setters';
import { setNotifications, setNotificationVisible } from '../notifications/setters';
import { setPendingIapPayment } from '../registration/setters';
import { crashed, LOGOUT } from '../store/makeReducer';
import { setActiveTeam, setTeamPanelVisible, setTeams } from '../teams/setters';
import { setHunterTrailColor } from '../tracking/setters';
import {
  setLanguage,
  setMarkersSize,
  switchCompass,
  toggleDebugMode,
  updateMarkersLabels,
} from './setters';

it('changes one size or label and keeps the others', () => {
  const store = newStore();
  // Size first, then kind; the label action below takes them the other way round.
  store.dispatch(setMarkersSize(80, 'tag'));
  store.dispatch(updateMarkersLabels('dog', true));
  store.dispatch(updateMarkersLabels('tag', true));
  // Two flips cancel out, so `showCompass` ends as it began, while the single flip of `debugMode`
  // shows that it starts as false.
  store.dispatch(switchCompass());
  store.dispatch(switchCompass());
  store.dispatch(toggleDebugMode());
  expect(store.getState().settingsReducer).toMatchObject({
    markersSize: { tag: 80, device: 50, hunter: 50, vehicle: 50 },
    markerLabel: { hunter: false, tag: true, dog: true, vehicle: false },
    showCompass: true,
    debugMode: true,
  });
});

// Shown and hidden hints, the map type, filters, trail colours and credentials can't be fetched
// again, so they must outlast the crash. The user's name, the teams and a broken region must not.
it('keeps after a crash what the user alone knows, and forgets what may have caused it', () => {
  const store = newStore();
  const start = store.getState();
  store.dispatch(setAlreadyShow(true));
  store.dispatch(setMapType('terrain'));
  store.dispatch(setMapFilters('cameras'));
  store.dispatch(setHunterTrailColor(42, '#285ae6'));
  store.dispatch(storeCredentials({ username: 'anna@example.com' }));
  // Taken before the harmful changes, so it doubles as the expected state, apart from the id of
  // the user.
  const kept = store.getState();
  store.dispatch(storeUser({ id: 1, name: 'Anna' }));
  // No latitude lies beyond 90 degrees, so 900 stands for a region that could crash the map again
  // at the next start. The null team plays the same part for lists.
  store.dispatch(setMapRegion({ ...start.mapReducer.region, latitude: 900 }));
  store.dispatch(setTeams([null as never]));
  store.dispatch(crashed());
  // With the id the next start signs in again by itself.
  expect(store.getState()).toEqual({
    ...kept,
    userReducer: { ...kept.userReducer, data: { id: 1 } },
  });
  // An outline that is being drawn stays, and so does the sight of it.
  const sight = { latitude: 61.3, longitude: 14.6, latitudeDelta: 0.02, longitudeDelta: 0.01 };
  // This region is valid, so the second crash has to leave it alone, where the first one discarded
  // the region with 900.
  store.dispatch(setMapRegion(sight));
  store.dispatch(crashed());
  expect(store.getState().mapReducer.region).toEqual(sight);
});

it('keeps after signing out what belongs to the phone, and nothing of the account', () => {
  const store = newStore();
  const start = store.getState();
  store.dispatch(setLanguage('sv'));
  store.dispatch(setAlreadyShow(true));
  store.dispatch(setPassedGuide(guideTypes.profile));
  store.dispatch(setPendingIapPayment(true));
  store.dispatch(setNotificationVisible(true));
  // Of this snapshot only five slices are compared further down; the rest must return to `start`.
  const kept = store.getState();
  store.dispatch(setNotifications([{ id: 1 } as never]));
  store.dispatch(setActiveTeam(3));
  store.dispatch(setTeamPanelVisible(true));
  // One unread group chat is enough for the selector to give true. The check after it proves that
  // there was something to forget before the sign-out.
  store.dispatch({ type: SET_CHAT_BADGES, payload: { all: 0, user: 0, team: 0, group: 1 } });
  expect(unreadChatMessages$(store.getState())).toBe(true);
  store.dispatch({ type: LOGOUT, payload: {} });
  const { settingsReducer, guideReducer, introReducer, subscriptionReducer, notificationReducer } =
    kept;
  // The later override wins in the spread, so a slice that is not named here is expected in its
  // first state. A new slice that should outlive a sign-out has to be added to this list.
  expect(store.getState()).toEqual({
    ...start,
    settingsReducer,
    guideReducer,
    introReducer,
    subscriptionReducer,
    notificationReducer,
  });
});
