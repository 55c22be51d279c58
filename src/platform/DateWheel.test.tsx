/*
 * Types into the browser's field and checks what is reported and what the field shows. `Owner`
 * keeps the value in state, as a parent would, and logs each reported date in `chosen` as local
 * text, so a test compares the whole sequence.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { DateWheel } from './DateWheel';

type Props = { chosen: string[]; mode: 'date' | 'time'; minimumDate: Date };

const Owner = ({ chosen, mode, minimumDate }: Props) => {
  const [value, setValue] = useState(new Date(2026, 4, 17, 14, 30));
  const onChange = (date: Date) => {
    chosen.push(date.toLocaleString('sv'));
    setValue(date);
  };
  return <DateWheel locale="sv" {...{ mode, value, onChange, minimumDate }} />;
};

it('takes what is typed once it is a day that may be chosen, and keeps the time', () => {
  const chosen: string[] = [];
  render(<Owner mode="date" minimumDate={new Date(2026, 4, 10, 16)} chosen={chosen} />);
  const field = screen.getByLabelText('Date');
  const type = (text: string) => fireEvent.change(field, { target: { value: text } });
  // On the way to 2027 the year is 2, then 20.
  for (const text of ['0002-05-17', '0020-05-17', '', '2027-05-17', '2026-05-09', '2026-05-10'])
    type(text);
  // Four of the six texts report nothing: the years 2 and 20 and 9 May lie before the minimum, and
  // the empty text is no date. On 10 May the kept time of 14:30 is too early, so it moves to
  // 16:00.
  expect(chosen).toEqual(['2027-05-17 14:30:00', '2026-05-10 16:00:00']);

  type('2025-01-01');
  // A refused day stays in the field until the field is left.
  fireEvent.blur(field);
  expect(field).toHaveProperty('value', '2026-05-10');
});

it('takes the nearest time that may be chosen', () => {
  const chosen: string[] = [];
  render(<Owner mode="time" minimumDate={new Date(2026, 4, 17, 12)} chosen={chosen} />);
  const field = screen.getByLabelText('Time');
  for (const value of ['18:10', '', '09:30']) fireEvent.change(field, { target: { value } });
  // The empty text reports nothing, and 09:30 becomes the minimum of 12:00.
  expect(chosen).toEqual(['2026-05-17 18:10:00', '2026-05-17 12:00:00']);
});
