import { endDrawing } from '../../annotations/areas/outline';
import { answering, signedIn } from '../../app/testKit';
import { ask } from '../../components/ConfirmationModalNew';
import { chooseTeam } from '../actions';
import { setActiveTeam } from '../setters';
import { drawGround } from './actions';

jest.mock('../../components/ConfirmationModalNew', () => ({ ask: jest.fn() }));

const [FORMER, OURS, ANOTHER] = [5, 6, 7];
const ground = { id: 30, name: 'Fox hill', area: '' };
const form = { linkScreen: 'TeamCreate' } as const;

it.each([
  ['of a team that came to nothing', OURS, undefined, undefined, undefined, FORMER],
  ['of a team', OURS, undefined, undefined, ground, OURS],
  ['for a team to be created', null, form, undefined, ground, FORMER],
  ['during which another team was chosen', OURS, undefined, ANOTHER, undefined, ANOTHER],
])('after a drawing %s the right team is active', (_, team, waiting, chosen, drawn, active) => {
  answering({});
  const store = signedIn();
  const activeTeam = () => store.getState().teamReducer.activeTeam;
  store.dispatch(setActiveTeam(FORMER));
  store.dispatch(drawGround(team, waiting));
  expect(activeTeam()).toBe(team);
  if (chosen) store.dispatch(chooseTeam(chosen));
  store.dispatch(endDrawing(drawn));
  expect(activeTeam()).toBe(active);
});

it('asks before another drawing takes the place of one that a team form waits for', async () => {
  answering({});
  const store = signedIn();
  const waiting = () => store.getState().userReducer.editingGeoFence.createTeamGeofence;
  store.dispatch(setActiveTeam(FORMER));
  store.dispatch(drawGround(null, form));

  jest.mocked(ask).mockResolvedValueOnce(false);
  await store.dispatch(drawGround(OURS));
  expect(waiting()).toEqual(form);

  jest.mocked(ask).mockResolvedValueOnce(true);
  await store.dispatch(drawGround(OURS));
  expect(waiting()).toBeUndefined();
  store.dispatch(endDrawing());
  expect(store.getState().teamReducer.activeTeam).toBe(FORMER);
});
