/*
 * Runs `showHuntGround` on a signed-in store with a prepared answer for the team's grounds. It
 * checks what the user gets to see and which team is active afterwards. Navigation, toast and
 * dialog write to one shared list, so their order is checked as well.
 */
import { answering, signedIn } from '../../app/testKit';
import { ask } from '../../components/ConfirmationModalNew';
import * as toast from '../../components/toast';
import * as navigation from '../../resources/navigation';
import { setActiveTeam } from '../../teams/setters';
import { showHuntGround } from './showHuntGround';

jest.mock('../../components/ConfirmationModalNew');

/**
 * Team 5 hunts on ground 50. In the cases below an active team 8 is therefore another team, and
 * ground 51 another ground.
 */
const hunt = {
  ...{ id: 3, name: 'Orsa', team_id: 5, user_id: 2, geofence_id: 50, ongoing: 0, canceled: 0 },
  ...{ public: 0, start: '2027-01-01 10:00:00', end: '2027-01-01 16:00:00' },
};
const ground = (id: number, area = 'POLYGON((61 14, 61 15, 62 14))') => ({
  id,
  name: 'Orsa',
  area,
});

/**
 * The dialog gets a translated label, hence a sentence here, while `showFailure` gets a
 * translation key, which the cases expect as it is.
 */
const GONE = 'Sorry, hunting ground was not found or it was deleted';
const lost = new Error('Network Error');

it.each([
  ['another team is active', 8, [ground(50)], true, ['Map']],
  ['the team hunts elsewhere by now', 8, [ground(51)], true, ['Map', GONE]],
  ['the team shows him no ground', 8, [], true, [GONE]],
  ['its team is active', 5, [ground(51)], true, [GONE]],
  ['nobody can tell', 5, lost, true, ['errorScreen.somethingWentWrong']],
  ['the map keeps another team then', 8, lost, true, ['errorScreen.somethingWentWrong']],
  ['the user has gone on', 8, [ground(50)], false, []],
])('leads to the ground or says why not: %s', async (_, active, answer, isWanted, expected) => {
  const seen: unknown[] = [];
  // `void` makes this return undefined, so the mocked `ask` resolves to false after noting its
  // label.
  const show = (what: unknown) => void seen.push(what);
  jest.spyOn(navigation, 'navigate').mockImplementation(show as never);
  jest.spyOn(toast, 'showFailure').mockImplementation(show);
  jest.mocked(ask).mockImplementation(async ({ label }) => Boolean(show(label)));
  answering({ 'GET geofences': answer });
  const store = signedIn();
  store.dispatch(setActiveTeam(active));
  await store.dispatch(showHuntGround(hunt, () => isWanted));
  expect(seen).toEqual(expected);
  // Where the map opens, the hunt's team must have become the active one; in the other cases the
  // team from before must remain.
  const isChosen = expected.includes('Map');
  expect(store.getState().teamReducer.activeTeam).toBe(isChosen ? hunt.team_id : active);
});
