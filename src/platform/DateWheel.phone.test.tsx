/*
 * Turns the month wheel of the drawn component and checks which date reaches `onChange`. The
 * package's picker is replaced by a plain element name, so a test can find the wheels and call
 * their props directly.
 */
import { draw } from '../app/phoneTestKit';
import { DateWheel } from './DateWheel';

jest.mock('@quidone/react-native-wheel-picker', () => ({
  __esModule: true,
  default: 'WheelPicker',
}));

const day = (text: string) => new Date(`${text}T12:00`);

it.each([
  ['January after December', '2026-12-28', { minimumDate: day('2026-12-28') }, 0, '2027-01-28'],
  ['December before January', '2027-01-05', { maximumDate: day('2027-01-05') }, 11, '2026-12-05'],
  [
    'a month of which a part is left',
    '2026-06-03',
    { minimumDate: day('2026-05-17') },
    4,
    '2026-05-17',
  ],
  [
    'a month that no year offers',
    '2027-01-05',
    { minimumDate: day('2026-10-01'), maximumDate: day('2027-01-05') },
    5,
    '2027-01-05',
  ],
])('turns to %s', async (_what, value, limits, month, expected) => {
  const onChange = jest.fn();
  const { root } = await draw(
    <DateWheel mode="date" value={day(value)} onChange={onChange} locale="en" {...limits} />,
  );
  // The wheels stand in the order day, month, year, so the second is the month's. Its values count
  // from 0, which makes 11 December.
  const [, months] = root.findAllByType('WheelPicker');
  (months.props.onValueChanged as (turned: object) => void)({ item: { value: month } });
  expect(onChange).toHaveBeenCalledWith(day(expected));
});
