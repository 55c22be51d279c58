/*
 * Checks which team is active after a drawing on the map has ended, and that a drawing in progress
 * is not replaced without a question. Both tests run the real actions on a signed-in store with
 * FORMER as the active team, while the backend's answers and the confirmation dialog are faked.
 */
import { endDrawing } from '../../annotations/areas/outline';
import { answering, signedIn } from '../../app/testKit';
import { ask } from '../../components/ConfirmationModalNew';
import { pressMap } from '../../map/presses';
import { chooseTeam } from '../actions';
import { setActiveTeam } from '../setters';
import { drawGround } from './actions';

jest.mock('../../components/ConfirmationModalNew', () => ({ ask: jest.fn() }));

const [FORMER, OURS, ANOTHER] = [5, 6, 7];
const ground = { id: 30, name: 'Fox hill', area: '' };
const form = { linkScreen: 'TeamCreate' } as const;

// The columns are title, team drawn for, waiting form, team chosen meanwhile, ground drawn and
// team active at the end. In the first row 5 is active, the drawing switches to 6, and its end
// without a ground brings back 5.
it.each([
  ['of a team that came to nothing', OURS, undefined, undefined, undefined, FORMER],
  ['of a team', OURS, undefined, undefined, ground, OURS],
  ['for a team to be created', null, form, undefined, ground, FORMER],
  ['during which another team was chosen', OURS, undefined, ANOTHER, undefined, ANOTHER],
])(
  'after a drawing %s the right team is active',
  async (_, team, waiting, chosen, drawn, active) => {
    answering({});
    const store = signedIn();
    const activeTeam = () => store.getState().teamReducer.activeTeam;
    store.dispatch(setActiveTeam(FORMER));
    await store.dispatch(drawGround(team, waiting));
    expect(activeTeam()).toBe(team);
    if (chosen) store.dispatch(chooseTeam(chosen));
    store.dispatch(endDrawing(drawn));
    expect(activeTeam()).toBe(active);
  },
);

it.each([
  ['for which a team form waits', null, form],
  ['that has a corner', FORMER, undefined],
])('asks before another drawing takes the place of one %s', async (_, team, waiting) => {
  answering({});
  const store = signedIn();
  const drawn = () => store.getState().userReducer.editingGeoFence;
  store.dispatch(setActiveTeam(FORMER));
  await store.dispatch(drawGround(team, waiting));
  if (!waiting) store.dispatch(pressMap({ latitude: 61.3, longitude: 14.6 }));
  const begun = drawn();

  jest.mocked(ask).mockResolvedValueOnce(false);
  await store.dispatch(drawGround(OURS));
  // After a refusal the store must still hold the very same drawing object, hence toBe.
  expect(drawn()).toBe(begun);

  jest.mocked(ask).mockResolvedValueOnce(true);
  await store.dispatch(drawGround(OURS));
  expect(drawn()).toMatchObject({ coordinates: [], createTeamGeofence: undefined });
  // The former team must carry over from the first drawing: with the form, null is active when the
  // second one begins, yet 5 has to return.
  store.dispatch(endDrawing());
  expect(store.getState().teamReducer.activeTeam).toBe(FORMER);
});
