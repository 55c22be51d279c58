/*
 * Checks how a tracker's answer is merged into the shown settings.
 */
import { answering, signedIn } from '../../app/testKit';
import { changeShownSettings, setDeviceInfo } from '../../tracking/setters';
import { readSettings } from './actions';

it("takes the tracker's settings over, but for what was changed since it was asked", async () => {
  const store = signedIn();
  store.dispatch(setDeviceInfo({ id: 7, data: { bark_detector: 1, stop_alarm: 1 } }));
  answering({
    'POST devices/sync/7': () => {
      // Runs before the answer is given, so `bark_detector` differs between the two looks and
      // keeps the user's 0, while the untouched `stop_alarm` goes from 1 to 0.
      store.dispatch(changeShownSettings(7, { bark_detector: 0 }));
      return { status: 200, replacements: [{ bark_detector: 1 }, { stop_alarm: false }] };
    },
  });
  await store.dispatch(readSettings(7));
  const { deviceInfo } = store.getState().hunterInfoReducer;
  expect(deviceInfo?.data).toEqual({ bark_detector: 0, stop_alarm: 0 });
});
