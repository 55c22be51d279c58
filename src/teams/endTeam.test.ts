/*
 * Ends a team that the map shows and checks the requests, the teams left in the store and the
 * active team. The signed-in user has id 1, so `own` takes the path of deletion and `others` that
 * of leaving. The question is answered with yes, and the toast module is mocked so that the
 * reported outcome can be read.
 */
import { answering, signedIn } from '../app/testKit';
import { showOutcome } from '../components/toast';
import { endTeam } from './endTeam';
import { setActiveTeam, setTeams } from './setters';

jest.mock('../components/ConfirmationModalNew', () => ({ ask: async () => true }));
jest.mock('../components/toast');

const own = { id: 5, name: 'Orsa', user_id: 1 };
const others = { id: 6, name: 'Mora', user_id: 2 };

/**
 * Ends a team that the map shows. Gives the requests to the backend, the teams that are left and
 * the one on the map.
 */
const end = async (team: typeof own, answers: Record<string, unknown>) => {
  const store = signedIn();
  store.dispatch(setTeams([own, others]));
  store.dispatch(setActiveTeam(team.id));
  const { requests } = answering(answers);
  await store.dispatch(endTeam(team));
  const { teams, activeTeam } = store.getState().teamReducer;
  return { requests, left: teams.map(({ id }) => id), activeTeam };
};

it('cancels only his own part in the hunts of a team that he leaves', async () => {
  const { requests, left, activeTeam } = await end(others, {
    'DELETE hunts/cancel/team/6': { status: 200 },
    'DELETE team/6/user/1': { status: 200 },
    'GET team': { data: [own] },
  });
  // The hunts have to be cancelled before he leaves, and with his id in the query. Reading the
  // teams comes later and is cut off here.
  expect(requests.slice(0, 2)).toMatchObject([
    { call: 'DELETE hunts/cancel/team/6', query: { userId: '1' } },
    { call: 'DELETE team/6/user/1', body: { removed: false } },
  ]);
  expect([left, activeTeam]).toEqual([[5], null]);
});

// Without a network the list can't be read, which proves nothing, so the team counts as still
// there and stays on the map.
it.each([
  ['a deleted team', { 'DELETE team/5': { data: [others] } }, true],
  ['one whose deletion got no answer', { 'GET team': { data: [others] } }, true],
  ['one that stays', { 'DELETE team/5': 'no', 'GET team': { data: [own, others] } }, false],
  ['one without a network', {}, false],
])(
  'tells the truth of %s, which the map shows no longer than there is one',
  async (_, answers, isGone) => {
    const { left, activeTeam } = await end(own, answers);
    expect(jest.mocked(showOutcome).mock.lastCall?.[0]).toBe(isGone);
    // Team 5 is the one being ended: if gone, only 6 is left and no team is active.
    expect([left, activeTeam]).toEqual(isGone ? [[6], null] : [[5, 6], 5]);
  },
);
