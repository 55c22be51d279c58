/*
 * Checks when startHunt may change the map after the backend has accepted the start. Each case
 * dispatches one action while the request is under way, then looks at the active team and the
 * map's layers.
 */
import { setCreatingStatusTagAction } from '../../annotations/setters';
import { answering, signedIn } from '../../app/testKit';
import { ask } from '../../components/ConfirmationModalNew';
import { mapFilters$ } from '../../map/selectors';
import { storeMapFilters } from '../../map/setters';
import { setActiveTeam } from '../../teams/setters';
import { startHunt } from './actions';

jest.mock('../../components/ConfirmationModalNew');

const hunt = {
  ...{ id: 3, name: 'Orsa', team_id: 5, user_id: 1, ongoing: 0, canceled: 0, public: 0 },
  ...{ start: '2027-01-01 10:00:00', end: '2027-01-01 16:00:00' },
};

/**
 * Expected when chooseOnMap has run. Otherwise the stored 'sub_area' stays alone.
 */
const layers = ['sub_area', 'hunting_ground', 'forbidden_area'];

it.each([
  ['brings the team and its areas onto the map', setActiveTeam(null), 5, layers],
  ['not under a tag in the making', setCreatingStatusTagAction(true), null, ['sub_area']],
  ['not in place of a team chosen meanwhile', setActiveTeam(8), 8, ['sub_area']],
])('%s', async (_, meanwhile, team, shown) => {
  jest.mocked(ask).mockResolvedValue(true);
  const store = signedIn();
  store.dispatch(storeMapFilters(['sub_area']));
  answering({
    'POST hunts/start/3': () => {
      // Falls between the two moments at which startHunt reads the active team. Setting null
      // changes nothing, for no team is active before.
      store.dispatch(meanwhile);
      return { status: 200 };
    },
  });
  expect(await store.dispatch(startHunt(hunt))).toBe(true);
  expect(store.getState().teamReducer.activeTeam).toBe(team);
  expect(mapFilters$(store.getState())).toEqual(shown);
});
