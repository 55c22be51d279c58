/*
 * Leaves the choosing to the browser's own date or time field. `take` joins the typed half with
 * the other half of `value`, brings the result within the limits and reports it if it is finished.
 * The field is uncontrolled, so half-typed text survives a redraw, and leaving the field writes
 * the current `value` back.
 */
import dayjs from 'dayjs';
import type { DateWheelView } from './DateWheel.types';
import { withinLimits } from './withinLimits';

const DAY = 'YYYY-MM-DD';
const TIME = 'HH:mm';
/** With a later limit the browser offers six digits for the year. */
const LATEST = new Date(9999, 11, 31);

const style = {
  boxSizing: 'border-box',
  width: '100%',
  minHeight: 52,
  padding: '0 16px',
  border: '1px solid #c8c8c8',
  borderRadius: 12,
  background: '#fff',
  color: '#000',
  font: '20px Roboto-Regular, Roboto, sans-serif',
} as const;

export const DateWheel: DateWheelView = props => {
  const { mode, value, onChange, minimumDate, maximumDate = LATEST, locale } = props;
  const date = dayjs(value);
  const format = mode === 'date' ? DAY : TIME;
  // A time field gets no `min` or `max`, because `take` moves such a time to the nearest one
  // allowed.
  const limit = (to?: Date) => (to && mode === 'date' ? dayjs(to).format(DAY) : undefined);

  const take = (text: string) => {
    const [day, time] = mode === 'date' ? [text, date.format(TIME)] : [date.format(DAY), text];
    // For a date, a changed day means a refusal: with a minimum of 10 May, the 9th comes back as
    // the 10th, differs from the text and is not reported.
    const chosen = withinLimits(dayjs(`${day} ${time}`).toDate(), props);
    // A year that is being typed begins as the year 2, and an unfinished day is no date.
    const isFinished = mode === 'date' ? dayjs(chosen).format(DAY) === text : text !== '';
    if (isFinished) onChange(chosen);
  };

  return (
    <input
      type={mode}
      lang={locale}
      aria-label={mode === 'date' ? 'Date' : 'Time'}
      defaultValue={date.format(format)}
      min={limit(minimumDate)}
      max={limit(maximumDate)}
      onChange={event => take(event.target.value)}
      onBlur={event => {
        event.target.value = date.format(format);
      }}
      style={style}
    />
  );
};
