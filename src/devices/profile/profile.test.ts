/*
 * Checks how a stored avatar name becomes the form's, that a chosen day isn't moved by the time
 * zone, and that an answer for a device that is no longer active leaves the store alone.
 */
import { answering, signedIn } from '../../app/testKit';
import { getActiveDevice } from '../actions';
import { setActiveDevice } from '../setters';
import { openProfile, writeDay } from './profileForm';

const dog = (icon: string | null) => ({ id: 7, name: 'Bella', data: { icon: icon ?? undefined } });

it.each([
  ['husky', 'husky'],
  ['husky-red', 'husky-red'],
  ['undefined-blue', 'beagle-blue'],
  ['undefined', ''],
  [null, ''],
])('reads the stored avatar %p', (stored, shown) => {
  expect(openProfile(dog(stored)).icon).toBe(shown);
});

it('keeps the chosen day, wherever the phone is', () => {
  // Midnight and 23:00 are the hours at which a true conversion to UTC moves the day: two hours
  // east of it, 00:00 on 2 May would become 22:00 on 1 May.
  for (const hour of [0, 23])
    expect(writeDay(new Date(2021, 4, 2, hour))).toBe(
      `2021-05-02T${String(hour).padStart(2, '0')}:00:00.000Z`,
    );
});

it('does not take a late record for the dog that is open now', async () => {
  const store = signedIn();
  answering({
    'GET devices/7': () => {
      store.dispatch(setActiveDevice({ id: 8, name: 'Rex' }));
      return { data: { id: 7, name: 'Bella' } };
    },
  });
  store.dispatch(setActiveDevice({ id: 7, name: 'Bella' }));
  await store.dispatch(getActiveDevice(7));
  expect(store.getState().devicesReducer.activeDevice?.name).toBe('Rex');
});
