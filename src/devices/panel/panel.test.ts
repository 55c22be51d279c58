/*
 * Checks the panel's pure rules in tables: which sections an entry gets, how an age is worded and
 * coloured, how a distance is written and which sensor readings are kept.
 */
import { colors } from '../../resources/colors';
import { DOVRA, KALLO, VINTO } from '../models';
import { withReadings } from '../sensors';
import { ageColor, ageText } from './age';
import { farOff } from './DeviceFigures';
import { sectionsOf } from './entry';

const whole = 'buttons commands profile settings';

// The names are joined into one string, so their order is checked as well as their presence. The
// administrator's dog has no model and still gets the full list.
it.each([
  ['an own dog', { id: 1, myDevice: true, model: VINTO }, whole],
  ['an own dog with a Dovra', { id: 1, myDevice: true, model: DOVRA }, 'buttons profile'],
  ['an own vehicle', { id: 1, myDevice: true, model: KALLO }, 'buttons climate profile settings'],
  ['a dog of which the user is administrator', { id: 1, sharingAdmin: true }, whole],
  ['a dog that others share', { id: 1, model: VINTO }, 'profile trail'],
  ['a vehicle that others share', { id: 1, model: KALLO }, 'climate profile trail'],
  ['a fellow hunter', { id: 1, user_id: 2, hunter: true }, 'contact trail'],
  ['the user himself', { user_id: 1, isMy: true }, 'buttons sharing trail'],
])('shows of %s what he may see and do', (_who, entry, expected) => {
  expect(sectionsOf(entry).join(' ')).toBe(expected);
});

// The rows sit on the limits: 600 seconds is the last age that is green, and 86,400 the first that
// shows a date. In between, 7384 is 2 × 3600 + 3 × 60 + 4.
it.each([
  [0, '00h 00m 00s', colors.green2],
  [600, '00h 10m 00s', colors.green2],
  [7384, '02h 03m 04s', colors.yelow],
  [86_400, 'Jan 1, 2027 8:00 AM', colors.grey],
])('a fix that is %d seconds old', (seconds, text, color) => {
  // The date is built from local parts, so the expected 8:00 AM doesn't depend on the time zone of
  // the machine.
  const age = { seconds, time: new Date(2027, 0, 1, 8).getTime() };
  expect([ageText(age), ageColor(age)]).toEqual([text, color]);
});

// Only the latitude differs, and one degree of it is about 111 km: 0.0036 degrees make some 400
// metres.
it.each([
  [0.0001, '<20 meters'],
  [0.0036, '400 meters'],
  [0.0135, '1.50 km'],
])('a dog %d degrees away', (degrees, expected) => {
  const { value, unit } = farOff(
    { latitude: 61 + degrees, longitude: 14 },
    { latitude: 61, longitude: 14 },
  );
  expect(`${value} ${unit}`).toBe(expected);
});

it('a sensor that is broken or silent keeps its last sound readings', () => {
  // `tem` and `hum` name the keys under which the new readings arrive, while `temperature` and
  // `humidity` hold the last ones.
  const box = { type: 'bleTemp1', tem: 't1', hum: 'h1', temperature: 4, humidity: 60 };
  const [broken, silent, sound] = [
    withReadings([box], { t1: 250, h1: 101 }),
    withReadings([box], { t1: null, h1: null }),
    withReadings([box], { t1: 4.26, h1: 61 }),
  ];
  // 250 and 101 are dropped in favour of the old 4 and 60, as are the nulls, whereas 4.26 is
  // accepted and rounded to 4.3.
  expect(broken).toMatchObject([{ temperature: 4, humidity: 60 }]);
  expect(silent).toEqual([box]);
  expect(sound).toMatchObject([{ temperature: 4.3, humidity: 61 }]);
});
