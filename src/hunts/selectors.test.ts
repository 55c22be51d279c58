/*
 * Puts hunts into a store by dispatching and reads them back through the selectors, so that the
 * reducer and the sorting are checked together. The clock is faked where the order depends on it.
 * The last cases need no store: they give elapsedSince a start and a fixed now.
 */
import { newStore } from '../app/testKit';
import { setActiveTeam } from '../teams/setters';
import { elapsedSince } from './elapsed';
import { GET_HUNTS, ONGOING_NOT_SELECTED, SET_SELECTED_HUNT_TEAM } from './records';
import { finishedHunts$, hasNotSelectedTeam$, plannedHunts$, teamHunt$ } from './selectors';

const NOW = Date.UTC(2027, 0, 1, 12);
/**
 * The start is UTC without a zone, such as '2027-01-01 14:00:00' for two hours after NOW, which
 * startOf can turn back into a time.
 */
const hunt = (name: string, hours: number, ongoing: number) => ({
  id: name.length,
  name,
  ongoing,
  start: new Date(NOW + hours * 3_600_000).toISOString().slice(0, 19).replace('T', ' '),
});
const names = (hunts: { name: string }[]) => hunts.map(({ name }) => name);

it('lists ongoing hunts first, then those whose start is nearest, finished ones apart', () => {
  jest.useFakeTimers({ now: NOW });
  const store = newStore();
  const hunts = [
    hunt('long over', -900, -1),
    hunt('in two hours', 2, 0),
    hunt('half an hour ago', -0.5, 0),
    hunt('ongoing since last week', -168, 1),
    hunt('just over', -9, -1),
    { ...hunt('in ten minutes', 1 / 6, 0) },
  ];
  store.dispatch({ type: GET_HUNTS, payload: hunts });
  const planned = plannedHunts$(store.getState());
  expect(names(planned)).toEqual([
    'ongoing since last week',
    'in ten minutes',
    'half an hour ago',
    'in two hours',
  ]);
  expect(names(finishedHunts$(store.getState()))).toEqual(['just over', 'long over']);

  // The same hunts again leave the list as it is, until the time has changed their order.
  store.dispatch({ type: GET_HUNTS, payload: hunts.map(one => ({ ...one })) });
  expect(plannedHunts$(store.getState())).toBe(planned);
  // The hunt at two hours is now 200,000 ms away, the one at ten minutes 6,400,000 and the one
  // half an hour back 8,800,000.
  jest.setSystemTime(NOW + 7_000_000);
  store.dispatch({ type: GET_HUNTS, payload: hunts.map(one => ({ ...one })) });
  expect(names(plannedHunts$(store.getState()))[1]).toBe('in two hours');
});

it('asks for the team of an ongoing hunt only while the map shows none of them', () => {
  const store = newStore();
  const isAsked = () => hasNotSelectedTeam$(store.getState());
  expect(isAsked()).toBe(false);
  store.dispatch({
    type: ONGOING_NOT_SELECTED,
    payload: [
      { hunt_id: 1, team_id: 10 },
      { hunt_id: 2, team_id: 20 },
    ],
  });
  expect(isAsked()).toBe(true);
  store.dispatch(setActiveTeam(20));
  expect(isAsked()).toBe(false);
  // Drops the entry of hunt 2. What is left is team 10, while the active team is still 20.
  store.dispatch({ type: SET_SELECTED_HUNT_TEAM, payload: 2 });
  expect(isAsked()).toBe(true);
});

it.each([
  ['the one under way', [-1, 0, 1], 2],
  ['the first that is planned', [-1, 0, 0], 1],
  ['none that is over', [-1, -1], undefined],
])("of the active team's hunts shows %s", (_, states, place) => {
  const store = newStore(setActiveTeam(20));
  const hunts = states.map((ongoing, id) => ({ ...hunt('', 0, ongoing), id, team_id: 20 }));
  // Under way and first in the list, so it would be found if the selector didn't filter by team.
  const other = { ...hunt('', 0, 1), id: 9, team_id: 10 };
  store.dispatch({ type: GET_HUNTS, payload: [other, ...hunts] });
  expect(teamHunt$(store.getState())?.id).toBe(place);
});

// From 28 December 07:59:55 to noon on 1 January are 4 days and 4:00:05, hence 100 hours. A start
// still to come gives zero.
it.each([
  ['2027-01-01 10:00:00', '02:00:00'],
  ['2026-12-28 07:59:55', '100:00:05'],
  ['2027-01-01 12:00:30', '00:00:00'],
])('a hunt that began at %s has lasted %s', (start, text) => {
  expect(elapsedSince(start, Date.UTC(2027, 0, 1, 12))).toBe(text);
});
