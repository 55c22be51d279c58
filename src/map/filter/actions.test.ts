/*
 * Dispatches the filter steps to a store and compares the resulting lists in mapReducer. Both
 * tests pin rules that span two pieces of state: the shown layers with the list of hidden grounds,
 * and the two lists of hidden trackers.
 */
import { answering, newStore } from '../../app/testKit';
import { storeMapFilters } from '../setters';
import { toggleAllGrounds, toggleGround, toggleTracker } from './actions';

beforeEach(() => {
  answering({});
});

it('switches grounds by what the map shows, whoever has changed that', () => {
  // The team layer is no ground, so it must survive every step below.
  const store = newStore(storeMapFilters(['team', 'hunting_ground']));
  const read = () => {
    const { mapFilters, disabledGroundFilters } = store.getState().mapReducer;
    return [mapFilters, disabledGroundFilters];
  };
  const all = ['hunting_ground', 'forbidden_area', 'sub_area'];
  store.dispatch(toggleAllGrounds());
  expect(read()).toEqual([['team', ...all], []]);
  store.dispatch(toggleGround('sub_area'));
  expect(read()).toEqual([['team', 'hunting_ground', 'forbidden_area'], ['sub_area']]);
  store.dispatch(toggleAllGrounds());
  // Only sub_area is hidden at this point, so the first call shows all three grounds and the
  // second hides them.
  store.dispatch(toggleAllGrounds());
  expect(read()).toEqual([['team'], all]);
});

it('shows a tracker again whichever list hides it', () => {
  const store = newStore();
  const hidden = () => {
    const { disabledDogFilters, disabledVehiclesFilters } = store.getState().mapReducer;
    return [disabledDogFilters, disabledVehiclesFilters];
  };
  store.dispatch(toggleTracker('vehicles', 4));
  expect(hidden()).toEqual([[], [4]]);
  // The vehicle was sold meanwhile, and its new owner shares it: it is now listed with the dogs.
  store.dispatch(toggleTracker('dogs', 4));
  expect(hidden()).toEqual([[], []]);
});
