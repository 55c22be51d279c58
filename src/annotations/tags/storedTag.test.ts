import { storeUser } from '../../account/setters';
import { newStore } from '../../app/testKit';
import { GET_TEAMS } from '../../teams/records';
import { setActiveTeam } from '../../teams/setters';
import { mayChange } from './storedTag';

const ME = 1;
const KARIN = 2;
const [LED, JOINED] = [10, 20];

it.each([
  ['my own', { user_id: ME, team_id: 0 }, null, true],
  ["somebody else's", { user_id: KARIN, team_id: 0 }, null, false],
  ['one of the team that I lead', { user_id: KARIN, team_id: LED }, LED, true],
  ['the same while that team is not active', { user_id: KARIN, team_id: LED }, JOINED, false],
  ['one of a team that I have joined', { user_id: KARIN, team_id: JOINED }, JOINED, false],
  ['one without an owner', {}, null, false],
])('%s', (_, tag, activeTeam, isAllowed) => {
  const teams = [
    { id: LED, name: 'Ours', user_id: ME },
    { id: JOINED, name: 'Theirs', user_id: KARIN },
  ];
  const store = newStore(
    storeUser({ id: ME, user_id: ME }),
    { type: GET_TEAMS, payload: teams },
    setActiveTeam(activeTeam),
  );
  expect(mayChange(tag, store.getState())).toBe(isAllowed);
});
