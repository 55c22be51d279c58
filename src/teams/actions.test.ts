/*
 * Dispatches team actions to a signed-in store while prepared answers, listed by verb and path,
 * stand in for the backend. The tests look at the state, at the result of the action and at the
 * requests that went out. Calling `answering` again in the middle of a test changes what the
 * backend says from then on. Each test makes its own store, but `isAsking` and `groundsReply`
 * belong to the actions module and are shared, so a test should not end while `leaveLostTeam` is
 * still asking.
 */
import { waitFor } from '@testing-library/react';
import { setGeofences, setPois } from '../annotations/setters';
import { answering, signedIn } from '../app/testKit';
import { chooseTeam, getTeams, leaveLostTeam, renameTeam, teamDeleteInvite } from './actions';
import { acceptInvite, sendTeamInvites } from './invitations';
import { setTeamInvites } from './setters';

const team = (id: number) => ({ id, name: 'Orsa', user_id: 2 });
const invite = (id: number) => ({ id, team_id: id, team_name: 'Orsa', created: '2027-01-01' });

it('takes the tags and the ground of the former team away before those of the next one come', async () => {
  const store = signedIn();
  store.dispatch(setPois([{ id: 1, latitude: 61, longitude: 14 } as never]));
  store.dispatch(setGeofences([{ id: 2, name: 'Former', area: '' } as never]));
  const ground = { id: 3, name: 'Next', area: 'POLYGON((61 14, 61 15, 62 15))', subAreas: [] };
  const { requests } = answering({ 'GET pois': { data: [] }, 'GET geofences': [ground] });

  // Not awaited yet: the former team's tags and grounds must be gone as soon as the dispatch
  // returns, before any answer.
  const choosing = store.dispatch(chooseTeam(7));
  expect(store.getState().userReducer.pois).toEqual([]);
  expect(store.getState().userReducer.geofences).toEqual([]);
  await choosing;
  expect(store.getState().userReducer.geofences).toMatchObject([{ id: 3 }]);
  // `chooseTeam` hands no id to the two reads, so both can ask for 7 only if the active team is
  // set before they start.
  expect(requests.map(({ query }) => query.teamId)).toEqual(['7', '7']);

  // The same team is chosen again: what the map shows stays although no answer comes.
  answering({});
  await store.dispatch(chooseTeam(7));
  expect(store.getState().userReducer.geofences).toHaveLength(1);
});

it('leaves a team that is in no list any more, and none that the lists do not know yet', async () => {
  const store = signedIn();
  // The answer is a function, so each request reads the list as it is at that moment.
  let teams = [{ id: 7, name: 'New', user_id: 1 }];
  answering({ 'GET team': () => ({ data: teams }), 'GET team/shared': { data: [] } });
  store.dispatch(chooseTeam(7));
  // Team 7 is in neither list when it is chosen. The lists are read first, the new one contains
  // it, and it stays active.
  await store.dispatch(leaveLostTeam());
  expect(store.getState().teamReducer.activeTeam).toBe(7);
  teams = [];
  // The shared teams get no answer here. Team 7 might be among them, so one empty list is not
  // enough to leave it.
  const { asked } = answering({ 'GET team': () => ({ data: teams }) });
  await store.dispatch(leaveLostTeam());
  expect(asked()).toContain('GET team/shared');
  expect(store.getState().teamReducer.activeTeam).toBe(7);
  // The list of shared teams didn't come, so the next answer makes the app ask again.
  answering({ 'GET team': () => ({ data: teams }), 'GET team/shared': { data: [] } });
  await store.dispatch(getTeams());
  // `getTeams` doesn't wait for the `leaveLostTeam` that it sets off, which reads both lists once
  // more. Hence the waiting here.
  await waitFor(() => expect(store.getState().teamReducer.activeTeam).toBeNull());
});

it('tells for each who was invited whether it reached him', async () => {
  const { requests } = answering({
    'GET team/send-invite': ({ query }: { query: Record<string, string> }) =>
      ({
        'a+b@example.com': { status: 200 },
        'c@example.com': { status: 407 },
        'd@example.com': new Error('timeout'),
        'e@example.com': { status: 503 },
      })[query.email],
  });
  // The four cases are agreed, refused with a status that is passed on, lost on the way, and a
  // failing server. The last two both come out as 409.
  const people = ['a+b@example.com', 'c@example.com', 'd@example.com', 'e@example.com'].map(
    email => ({
      ...{ user_id: email, name: email, email },
    }),
  );
  const team = 'Orsa';
  expect(await signedIn().dispatch(sendTeamInvites(people, { id: 5, name: team }))).toEqual({
    success: [{ contact: 'a+b@example.com', reason: 200, team }],
    failure: [
      { contact: 'c@example.com', reason: 407, team },
      { contact: 'd@example.com', reason: 409, team },
      { contact: 'e@example.com', reason: 409, team },
    ],
  });
  // The plus sign must be escaped on its way: in a query a bare one is read as a space.
  expect(requests[0].query).toEqual({ email: 'a+b@example.com', phone: '', teamId: '5' });
});

it('drops an ignored invitation only once the backend has agreed', async () => {
  const store = signedIn();
  store.dispatch(setTeamInvites([invite(1), invite(2)]));
  // A function, since the state has to be read anew after each answer.
  const invites = () => store.getState().teamReducer.invites.map(({ id }) => id);

  answering({ 'DELETE team/invite/1': { status: 403 } });
  expect(await store.dispatch(teamDeleteInvite(1))).toBe(false);
  expect(invites()).toEqual([1, 2]);

  // The list in the answer replaces the stored one; nothing is removed by id in the app.
  answering({ 'DELETE team/invite/1': { status: 200, data: [invite(2)] } });
  expect(await store.dispatch(teamDeleteInvite(1))).toBe(true);
  expect(invites()).toEqual([2]);
});

it('sends a new name as a form', async () => {
  const { requests } = answering({ 'PUT team/5': { status: 200 } });
  expect(await signedIn().dispatch(renameTeam(5, 'Älg & hare'))).toBe(true);
  // Unescaped, the `&` would end the field and leave only 'Älg '. The body is parsed rather than
  // compared as text, so either way of writing a space will do.
  expect(new URLSearchParams(String(requests[0].body)).get('name')).toBe('Älg & hare');
});

// Only a refusal means that the team was not joined. After a lost answer the list of teams shows
// that it worked, and when the list is what got lost, the agreed invitation is enough.
it.each([
  ['among several teams', { status: 200 }, { data: [team(7), team(4), team(9)] }, 4],
  ['though its answer was lost', new Error('timeout'), { data: [team(4)] }, 4],
  ['though the teams do not come', { status: 200 }, new Error('timeout'), 4],
  ['not after a refusal', { status: 403 }, { data: [team(7)] }, undefined],
])('opens the team that was joined: %s', async (_, accepted, teams, joined) => {
  answering({ 'PUT team/accept-invite/1': accepted, 'GET team': teams });
  // The invitation keeps id 1 while its team gets id 4, so mixing up the two would show.
  const invitation = { ...invite(1), team_id: 4 };
  expect(await signedIn().dispatch(acceptInvite(invitation))).toEqual(
    joined ? expect.objectContaining({ id: joined }) : false,
  );
});
