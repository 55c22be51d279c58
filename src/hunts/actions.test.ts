/*
 * Checks the hunt actions against a signed-in store and a backend with prepared answers. Each test
 * fills the store through the setters, dispatches an action and compares both its result and what
 * is left in the store. Most of them pair an accepted request with a refused one, as the lists may
 * change only in certain cases.
 */
import { answering, signedIn } from '../app/testKit';
import * as api from './actions';
import { setActiveHunt, setHuntInvites, setHuntMembers, setHunts } from './setters';

const invite = (id: number) => ({ id, name: 'Orsa', start: '2027-01-01 10:00:00', team_id: 5 });

it('takes an answered invitation off the list, also one that the backend knows no longer', async () => {
  // `left` reads the store anew at each call, so it shows the state after the latest action.
  const store = signedIn();
  const left = () => store.getState().huntReducer.invites.map(({ id }) => id);
  store.dispatch(setHuntInvites([57, 58, 59].map(invite)));
  answering({
    'PUT hunts/accept-invite/57': { status: 200 },
    'PUT hunts/decline-invite/58': { status: 404 },
    'PUT hunts/decline-invite/59': { status: 500 },
  });
  // A push message brings the hunt's number as a text.
  expect(await store.dispatch(api.huntAcceptInvite('57'))).toBe(true);
  // Invitation 57 left although its id came as text, because the ids are compared as strings.
  expect(left()).toEqual([58, 59]);
  await store.dispatch(api.huntDeclineInvite(58));
  expect(left()).toEqual([59]);
  // 404 means that the invitation is gone, so 58 leaves the list. A 500 says nothing about it, so
  // 59 stays and can be answered again.
  expect(await store.dispatch(api.huntDeclineInvite(59))).toBe(false);
  expect(left()).toEqual([59]);
});

it('asks only once about an ongoing hunt, also when the backend does not hear of the answer', async () => {
  const store = signedIn();
  const hunts = [3, 4].map(id => ({ hunt_id: id, team_id: 5 }));
  answering({ 'GET hunt/team/check': { data: hunts } });
  await store.dispatch(api.getNotSelectedTeams());
  // No answer is prepared for this PUT, so the action gives false, but the hunt has been marked as
  // seen before the request.
  expect(await store.dispatch(api.setSelectedHuntTeam(3))).toBe(false);
  // The backend still names both hunts, and the store must filter out number 3 by itself.
  await store.dispatch(api.getNotSelectedTeams());
  expect(store.getState().huntReducer.unselectedHuntTeams).toEqual([hunts[1]]);
});

it('lets nothing but a number from a link, a code or a push into an address', async () => {
  const store = signedIn();
  const { asked } = answering({});
  const foreign = '../team/5';
  // Joining gives a status number, hence 400, while answering an invitation gives a verdict, hence
  // false. The empty `asked()` proves that no request was sent.
  expect(await store.dispatch(api.joinPublicHunt(foreign))).toBe(400);
  expect(await store.dispatch(api.joinPrivateHunt(foreign))).toBe(400);
  expect(await store.dispatch(api.huntAcceptInvite(foreign))).toBe(false);
  expect(asked()).toEqual([]);
});

it('takes a cancelled hunt off the list, and keeps it when the backend refuses', async () => {
  const store = signedIn();
  const left = () => store.getState().huntReducer.hunts.map(({ id }) => id);
  store.dispatch(setHunts([3, 4].map(id => ({ id }) as never)));
  // A body without a `status` counts as 200 and takes hunt 3 off the list; 301 is a refusal and
  // keeps hunt 4.
  answering({ 'DELETE hunts/cancel/3': {}, 'DELETE hunts/cancel/4': { status: 301 } });
  expect(await store.dispatch(api.cancelHunt(3))).toBe(true);
  expect(await store.dispatch(api.cancelHunt(4))).toBe(false);
  expect(left()).toEqual([4]);
});

it('shows who is left of a hunt only while that hunt is still the open one', async () => {
  const store = signedIn();
  const members = () => store.getState().huntReducer.team.map(({ id }) => id);
  const member = (id: number) => ({ id, user_id: id, name: 'Anna' });
  store.dispatch(setActiveHunt(8));
  store.dispatch(setHuntMembers([member(1), member(2)]));
  const removal = 'DELETE hunts/8/users/2';
  // The refusal carries an empty list, which must not replace the members on show.
  answering({ [removal]: { status: 404, data: [] } });
  expect(await store.dispatch(api.deleteHuntUser(2))).toBe(false);
  expect(members()).toEqual([1, 2]);

  answering({ [removal]: { status: 200, data: [member(1)] } });
  // Not awaited yet: the action has already read hunt 8 for its path, and hunt 9 opens before the
  // answer is handled.
  const removing = store.dispatch(api.deleteHuntUser(2));
  store.dispatch(setActiveHunt(9));
  expect(await removing).toBe(true);
  // The removal succeeded, but its list belongs to hunt 8 and must not be stored while 9 is open.
  expect(members()).toEqual([1, 2]);
  store.dispatch(setActiveHunt(8));
  await store.dispatch(api.deleteHuntUser(2));
  expect(members()).toEqual([1]);
});
