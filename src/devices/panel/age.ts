import { useEffect, useState } from 'react';
import { colors } from '../../resources/colors';
import { dayjs } from '../../resources/dates';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const FRESH = 10 * MINUTE;
/** A report may take this long to arrive and still counts as new. */
const DELIVERY_MS = 5000;

const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

export type Age = { seconds: number; time: number } | undefined;

export const isFresh = (age: Age) => age !== undefined && age.seconds <= FRESH;

/** An age as "00h 05m 12s", from a day on the date. */
export const ageText = (age: Age) => {
  if (!age) return;
  const { seconds, time } = age;
  if (seconds >= DAY) return dayjs(time).format('lll');
  const [hours, minutes] = [seconds / HOUR, (seconds % HOUR) / MINUTE];
  return `${twoDigits(hours)}h ${twoDigits(minutes)}m ${twoDigits(seconds % MINUTE)}s`;
};

export const ageColor = (age: Age) => {
  if (!age || age.seconds >= DAY) return colors.grey;
  return isFresh(age) ? colors.green2 : colors.yelow;
};

/** How old a fix is, renewed every second. Use this in a component that draws little. */
export const useAge = (time?: number): Age => {
  const [age, setAge] = useState<Age>();
  useEffect(() => {
    if (time === undefined) return setAge(undefined);
    const isNew = Date.now() - time < DELIVERY_MS;
    const from = isNew ? Date.now() : time;
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      const passed = Date.now() - from;
      setAge({ time, seconds: Math.floor(passed / 1000) });
      timer = setTimeout(tick, 1000 - (passed % 1000));
    };
    tick();
    return () => clearTimeout(timer);
  }, [time]);
  return age;
};
