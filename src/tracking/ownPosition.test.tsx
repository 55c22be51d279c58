/*
 * Checks the tracking of the phone's own position against a mocked location service: starting and
 * resuming it for the signed-in user, tracking with the app closed, and the listener component
 * that brings fixes into the store and wakes a silent service. Each test gives the service its
 * results, acts through the store or the component, and then looks at the calls, the state or the
 * log.
 */
import { act, render } from '@testing-library/react';
import type { AppStateStatus } from 'react-native';
import { setBackgroundGeoLocationActive, storeUser } from '../account/setters';
import { answering, InApp, signedIn } from '../app/testKit';
import { backgroundLocation } from '../platform/backgroundLocation';
import type { LocationFix } from '../platform/backgroundLocation.types';
import { BackgroundGeolocationListener } from './BackgroundGeolocationListener';
import {
  resumeBackgroundLocation,
  setBackgroundGeoLocation,
  startBackgroundLocation,
} from './backgroundLocation';

jest.mock('../platform/backgroundLocation');
const service = jest.mocked(backgroundLocation);

let backend: ReturnType<typeof answering>;
const MINUTE = 60_000;
const user = { id: 7, PHPSESSID: 'secret-session' };
const settle = (work: () => unknown) => act(async () => work());
const pass = (minutes: number) => settle(() => jest.advanceTimersByTimeAsync(minutes * MINUTE));

beforeEach(() => {
  jest.useFakeTimers({ now: 1_800_000_000_000 });
  // This also drops the results that an earlier test gave the service, so each test has to set
  // those it needs.
  jest.resetAllMocks();
  backend = answering({});
});

describe('starting the tracking', () => {
  it.each([
    ['runs already', true, 0],
    ['does not run', false, 1],
  ])('applies the settings and starts only what %s', async (_what, isRunning, starts) => {
    // setUp resolves to whether the service runs already; start may follow only when it says
    // false.
    service.setUp.mockResolvedValue(isRunning);
    service.start.mockResolvedValue();
    await signedIn(user).dispatch(startBackgroundLocation({ user, inBackground: true }));
    expect(service.setUp.mock.calls[0][0]).toMatchObject({
      inBackground: true,
      upload: { params: { userId: 7 }, headers: { Cookie: 'PHPSESSID=secret-session;' } },
    });
    expect(service.start).toHaveBeenCalledTimes(starts);
  });

  // Resuming needs both a stored user and the wish for tracking in the background; if one is
  // lacking, the service isn't called.
  it.each([
    ['goes on before the login', user, true, 1],
    ['waits for it when tracking ends with the app', user, false, 0],
    ['waits for it without a user', {}, true, 0],
  ])('%s', async (_what, stored, inBackground, resumes) => {
    service.resume.mockResolvedValue(undefined);
    const store = signedIn(stored);
    store.dispatch(setBackgroundGeoLocationActive(inBackground));
    await store.dispatch(resumeBackgroundLocation());
    expect(service.resume).toHaveBeenCalledTimes(resumes);
  });

  it('leaves a phone alone whose user has signed out meanwhile', async () => {
    const store = signedIn(user);
    const starting = store.dispatch(startBackgroundLocation({ user }));
    // The user changes while the start is still under way, so not even setUp may be reached.
    store.dispatch(storeUser({ id: 8 }));
    await starting;
    expect(service.setUp).not.toHaveBeenCalled();

    store.dispatch(storeUser(user));
    // Here the sign-out comes during setUp, so the user has to be checked again before start.
    service.setUp.mockImplementation(async () => {
      store.dispatch(storeUser({}));
      return false;
    });
    await store.dispatch(startBackgroundLocation({ user }));
    expect(service.start).not.toHaveBeenCalled();
  });

  it('logs a refusal without the session', async () => {
    // The session stands in both the message and the config of the refusal, and neither may bring
    // it into the log.
    const refusal = { message: `Bad header PHPSESSID=${user.PHPSESSID};`, config: user };
    service.setUp.mockRejectedValue(refusal);
    await signedIn(user).dispatch(startBackgroundLocation({ user }));
    await pass(0);
    expect(backend.logged).toMatchObject([{ method: 'on READY BGG' }]);
    expect(JSON.stringify(backend.logged)).not.toContain(user.PHPSESSID);
  });
});

it('remembers the wish for tracking with the app closed even when the phone refuses', async () => {
  const store = signedIn(user);
  // Only the first call, for true, is refused, so one failure is logged while both wishes are
  // stored.
  service.setMode.mockRejectedValueOnce(new Error('no')).mockResolvedValue(undefined);
  for (const isOn of [true, false]) {
    await store.dispatch(setBackgroundGeoLocation(isOn));
    expect(store.getState().userReducer.backgroundGeoLocationActive).toBe(isOn);
    expect(service.setMode).toHaveBeenLastCalledWith(
      expect.objectContaining({ inBackground: isOn }),
    );
  }
  expect(backend.logged).toMatchObject([{ method: 'on setConfig BGG ON' }]);
});

const listen = async () => {
  const store = signedIn(user);
  const unsubscribe = jest.fn();
  // The three subscriptions share one unsubscribe, so three calls after the unmount stand for all
  // of them.
  for (const on of [service.onFix, service.onMotionChange, service.onHeartbeat])
    on.mockReturnValue(unsubscribe);
  service.isEnabled.mockResolvedValue(true);
  service.wake.mockResolvedValue();
  const ui = (state: AppStateStatus) => (
    <InApp store={store} appState={state}>
      <BackgroundGeolocationListener />
    </InApp>
  );
  const view = render(ui('active'));
  await pass(0);
  return {
    ...view,
    unsubscribe,
    become: (state: AppStateStatus) => settle(() => view.rerender(ui(state))),
    fix: (coords: object) =>
      settle(() => service.onFix.mock.calls[0][0]({ coords, timestamp: 1 } as LocationFix)),
    position: () => store.getState().mapReducer.currentPosition,
    speed: () => store.getState().hunterInfoReducer.userSpeed,
  };
};

it('shows where the phone is and how fast it moves', async () => {
  const phone = await listen();
  // A fix at latitude 0 is dropped whole: neither its position nor its speed of 3 reaches the
  // store.
  await phone.fix({ latitude: 0, longitude: 14, speed: 3 });
  expect([phone.position(), phone.speed()]).toEqual([null, 0]);
  await phone.fix({ latitude: 61, longitude: 14, speed: 1.5, accuracy: 5 });
  expect(phone.position()).toMatchObject({ latitude: 61, accuracy: 5 });
  // Without a speed in the fix the former 1.5 stays.
  await phone.fix({ latitude: 62, longitude: 14 });
  expect([phone.position()?.latitude, phone.speed()]).toEqual([62, 1.5]);
  phone.unmount();
  expect(phone.unsubscribe).toHaveBeenCalledTimes(3);
});

it('tells a service that has fallen silent that the phone moves', async () => {
  const phone = await listen();
  // Without a first fix the service isn't woken, even after 30 minutes.
  await pass(30);
  expect(service.wake).not.toHaveBeenCalled();

  await phone.fix({ latitude: 61, longitude: 14 });
  await pass(10);
  expect(service.wake).not.toHaveBeenCalled();
  // At 14 minutes after the fix the service has been woken twice, though not once at 10.
  await pass(4);
  expect(service.wake).toHaveBeenCalledTimes(2);

  // From here each wake fails, yet later ones still have to come.
  service.wake.mockRejectedValue(new Error('asleep'));
  await pass(10);
  expect(service.wake).toHaveBeenCalledTimes(3);
  await phone.become('inactive');
  await phone.become('background');
  // In the background no wakes are due; within 6 seconds of the return (0.1 minutes) the next one
  // has come.
  await pass(10);
  expect(service.wake).toHaveBeenCalledTimes(3);
  await phone.become('active');
  await pass(0.1);
  expect(service.wake).toHaveBeenCalledTimes(4);
});
