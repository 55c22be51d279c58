/*
 * Runs getGroundOptions in a signed-in store against canned backend answers. The cases fix when it
 * names a lack, when it gives false, and when a known ground stands in for a failed read.
 */
import { answering, signedIn } from '../../app/testKit';
import { setTeams } from '../../teams/setters';
import { getGroundOptions } from './grounds';

const team = (id: number) => ({ id, name: `Team ${id}`, user_id: 1 });
const ground = (id: number) => ({ id, name: 'Orsa', area: 'POLYGON((61 14, 61 15, 62 14))' });

type Query = { query: Record<string, string> };

it('says that a team or a ground is lacking only when the backend has said so', async () => {
  const choose = (teams: number[], answers: Record<string, unknown>) => {
    answering(answers);
    const store = signedIn();
    store.dispatch(setTeams(teams.map(team)));
    return store.dispatch(getGroundOptions([]));
  };
  // The store holds no team in this case and the next. Without an answer the result is false; only
  // an answered empty list proves that a team is lacking.
  expect(await choose([], {})).toBe(false);
  expect(await choose([], { 'GET team': { data: [] } })).toMatchObject({ lacks: 'team' });
  expect(await choose([5], { 'GET geofences': [] })).toMatchObject({ lacks: 'ground' });
  expect(await choose([5], {})).toBe(false);
});

it('keeps what is known of a ground that can not be read now', async () => {
  const store = signedIn();
  store.dispatch(setTeams([5, 6, 7].map(team)));
  answering({
    'GET geofences': ({ query }: Query) =>
      ({ 5: [ground(50), ground(51)], 6: [] })[query.teamId] ?? new Error('Network Error'),
  });
  // Team 6 answers with an empty list, so its known ground 60 is dropped. Team 7 fails to answer
  // and keeps 70.
  const known = [6, 7].map(team_id => ({ id: team_id * 10, name: 'Mora', team_id }));
  const found = await store.dispatch(getGroundOptions(known));
  expect(found).toMatchObject({
    options: [
      { id: 50, team_id: 5 },
      { id: 70, team_id: 7 },
    ],
  });
});
