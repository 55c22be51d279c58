import { firstTimes } from './times';

it.each([
  ['as planned', '06:00:00', '12:00:00'],
  ['later than it was to end', '13:30:00', '16:30:00'],
])('a hunt that began %s can be saved again', (_, start, end) => {
  const day = '2027-10-12';
  expect(firstTimes({ start: `${day} ${start}`, end: `${day} 12:00:00` })).toEqual({
    start: new Date(`${day}T${start}Z`),
    end: new Date(`${day}T${end}Z`),
  });
});
