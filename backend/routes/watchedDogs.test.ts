/*
 * Feeds messages from a watch to the app and checks which calls it makes to the backend. The first
 * message about a dog creates a device, and later ones report its position if it is usable and has
 * changed enough.
 */
import { getIconForGarmin, onMessageRecieved } from '../../src/registration/watch/assets';
import { createModel } from '../model';
import { phoneOf } from '../phoneKit';

const demo = 1001;

it('the dogs on a watch become devices, and move when they have moved', async () => {
  const model = createModel({ scenario: 'still' });
  const sent: string[] = [];
  // Notes each call and lets it through, so the backend still answers.
  const phone = phoneOf(model, demo, (call, ask) => {
    sent.push(call);
    return ask();
  });
  // Sends one message, with changes laid over a fixed position, and returns just the POST calls it
  // caused.
  const hear = async (changes = {}) => {
    sent.length = 0;
    const here = { latitude: 61.3, longitude: 14.6, bearingDeg: 90 };
    const asset = { index: 1, name: 'Asta', color: 7, ...here, ...changes };
    await phone.run(onMessageRecieved(JSON.stringify({ first: asset })));
    return sent.filter(call => call.startsWith('POST'));
  };
  const asta = () =>
    phone.state().devicesReducer.devices.find(({ uniqueId }) => uniqueId === `${demo}_asset_1`);

  expect(await hear()).toEqual(['POST devices/create']);
  expect(asta()).toMatchObject({ name: 'Asta', model: 'Garmin', data: { icon: 'husky-red' } });
  expect(await hear({ isGPSLost: true })).toEqual([]);
  expect(await hear({ latitude: 0, longitude: 0 })).toEqual([]);
  // The same spot as in the first message, yet it goes out, since no position had been posted so
  // far.
  expect(await hear()).toEqual(['POST devices/positions']);
  expect(asta()).toMatchObject({ position: { latitude: 61.3, longitude: 14.6 } });
  // Two metres are too few for a new report, four are enough.
  expect(await hear({ latitude: 61.300018 })).toEqual([]);
  expect(await hear({ latitude: 61.300036 })).toEqual(['POST devices/positions']);
  // Passes as long as unreadable text doesn't make the action throw.
  await phone.run(onMessageRecieved('no JSON'));
});

it.each([
  [0, 164, 'beagle'],
  [2, 248, 'bullmastiff-turquoise'],
  [2, 100, 'beagle'],
  [5, 7, 'beagle'],
])('dog %i in colour %i looks like a %s', (index, color, icon) => {
  // Dog and colour count together: colour 7 gives dog 1 a husky-red above, but dog 5 a beagle.
  expect(getIconForGarmin(index, color)).toBe(icon);
});
