import { setCreatingStatusTagAction } from '../../annotations/setters';
import { answering, signedIn } from '../../app/testKit';
import { ask } from '../../components/ConfirmationModalNew';
import { mapFilters$ } from '../../map/selectors';
import { storeMapFilters } from '../../map/setters';
import { startHunt } from './actions';

jest.mock('../../components/ConfirmationModalNew');

const hunt = {
  ...{ id: 3, name: 'Orsa', team_id: 5, user_id: 1, ongoing: 0, canceled: 0, public: 0 },
  ...{ start: '2027-01-01 10:00:00', end: '2027-01-01 16:00:00' },
};

it('brings the team and its areas onto the map, but not under a tag in the making', async () => {
  jest.mocked(ask).mockResolvedValue(true);
  for (const isPlacing of [false, true]) {
    const store = signedIn();
    store.dispatch(storeMapFilters(['sub_area']));
    answering({
      'POST hunts/start/3': () => {
        store.dispatch(setCreatingStatusTagAction(isPlacing));
        return { status: 200 };
      },
    });
    expect(await store.dispatch(startHunt(hunt))).toBe(true);
    expect(store.getState().teamReducer.activeTeam).toBe(isPlacing ? null : 5);
    expect(mapFilters$(store.getState())).toEqual(
      isPlacing ? ['sub_area'] : ['sub_area', 'hunting_ground', 'forbidden_area'],
    );
  }
});
