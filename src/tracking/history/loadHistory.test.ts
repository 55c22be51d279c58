/*
 * Runs `loadHistory` against a real store and a faked backend, and checks what ends up in the
 * history part of the store. `open` prepares both for each test, with the panel already open. The
 * tests cover the conversion of a reply, replies that come late or in the wrong order, failures
 * and a day that is loaded again.
 */
import { waitFor } from '@testing-library/react';
import { answering, signedIn } from '../../app/testKit';
import { goToHistoryPoint, setHistoryPanelStatus } from '../setters';
import { loadHistory } from './loadHistory';
import { pointClock, wholeDay } from './span';

const point = (id: number, rest = {}) => ({
  id,
  latitude: 61,
  longitude: 14.6,
  speed: 10,
  servertime: '2026-10-03 06:12:00',
  address: null,
  attributes: { distance: 12.4, batteryLevel: 87, bark: true },
  ...rest,
});
/**
 * Each entry after the first has its own flaw: attributes and speed as text, no latitude,
 * attributes that can't be parsed and no time. Only the one without a latitude is dropped, so
 * three of the four remain.
 */
const route = [
  point(1),
  point(2, { attributes: '{"batteryLevel":86,"barkCount":0}', speed: '5' }),
  point(3, { latitude: null }),
  point(4, { attributes: '{broken', servertime: null }),
];

const open = (reply: unknown) => {
  const backend = answering({ 'GET history/device/7': reply });
  const store = signedIn();
  // Needed for any route to arrive: the last test shows that a reply is dropped once the panel is
  // closed.
  store.dispatch(setHistoryPanelStatus(true));
  const load = (day: string, isSame = false) =>
    store.dispatch(loadHistory({ id: 7 }, wholeDay(new Date(day)), isSame));
  const shown = () => store.getState().hunterInfoReducer;
  return { ...backend, store, load, shown, points: () => shown().historyData[0].coords.length };
};

it('reads a route in the units of the app, without the points that are no places', async () => {
  const { load, shown } = open({ status: 200, data: { route, totalDistance: 12_432 } });
  await load('2026-10-03T12:00');
  const [{ coords, ...figures }] = shown().historyData;
  // 12,432 metres become 12.4 km. A speed of 10 is multiplied by 1.852, from knots to km/h, which
  // gives 18.52 and a top speed of 19.
  expect(figures).toEqual({ nodes: [], totalDistance: 12.4, topSpeed: 19, bpm: 0, barkingTime: 0 });
  expect(
    coords.map(({ id, isDogBarked, batteryLevel }) => [id, isDogBarked, batteryLevel]),
  ).toEqual([
    ['1', true, 87],
    ['2', false, 86],
    ['4', false, undefined],
  ]);
  expect(coords.map(({ time }) => pointClock(time)).at(-1)).toBe('');
  expect(coords[1].speed).toBeCloseTo(9.26);
});

it('never shows the route of another day', async () => {
  const answers: (() => void)[] = [];
  const { load, points, asked } = open(() => {
    // The first request gets all four entries, the second one fewer. That leaves three or two
    // usable points, so their number tells whose reply is shown.
    const reply = { status: 200, data: { route: route.slice(answers.length) } };
    return new Promise(resolve => {
      answers.push(() => resolve(reply));
    });
  });
  const first = load('2026-10-03T12:00');
  await waitFor(() => expect(asked()).toHaveLength(1));
  const second = load('2026-10-02T12:00');
  await waitFor(() => expect(asked()).toHaveLength(2));
  // The later request is answered first, so the outdated reply comes last and could overwrite it.
  for (const answer of answers.reverse()) answer();
  await Promise.all([first, second]);
  expect(points()).toBe(2);
});

it.each([
  ['a refusal', { status: 403 }, 0],
  ['a lost connection', new Error('Network Error'), 1],
])('shows nothing after %s', async (_, reply, entries) => {
  // The first reply fills the store, so that the zero after the second proves the old route is
  // gone.
  const replies = [{ status: 200, data: { route } }, reply];
  const { load, points, logged } = open(() => replies.shift());
  await load('2026-10-03T12:00');
  expect(points()).toBe(3);
  await load('2026-10-02T12:00');
  expect(points()).toBe(0);
  expect(logged).toHaveLength(entries);
});

it('starts a day that is chosen again at its first point', async () => {
  const { store, load, shown } = open({ status: 200, data: { route } });
  await load('2026-10-03T12:00');
  // Moves away from the start, or the reset to 0 would prove nothing.
  store.dispatch(goToHistoryPoint(2));
  await load('2026-10-03T12:00', true);
  expect(shown()).toMatchObject({ historyActiveIndex: 0, historyActiveSliderIndex: 0 });
});

it('drops what comes after the panel has closed', async () => {
  const { store, load, points } = open({ status: 200, data: { route } });
  // Not awaited yet, so that the panel closes while the request is still under way.
  const loading = load('2026-10-03T12:00');
  store.dispatch(setHistoryPanelStatus(false));
  await loading;
  expect(points()).toBe(0);
});
