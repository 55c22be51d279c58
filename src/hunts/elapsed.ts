import { useState } from 'react';
import { dayjs } from '../resources/dates';
import { INTERVALS, useInterval } from '../resources/intervals';

/** "100:00:05": the hours go on counting. Nothing has elapsed while the phone's clock is behind. */
export const elapsedSince = (start: string, now: number) => {
  const seconds = Math.max(0, Math.floor((now - dayjs.utc(start).valueOf()) / 1000)) || 0;
  const parts = [seconds / 3600, (seconds % 3600) / 60, seconds % 60];
  return parts.map(part => String(Math.floor(part)).padStart(2, '0')).join(':');
};

/**
 * The time since the hunt's start. The calling component is drawn every second, so keep it small.
 */
export const useElapsed = (start: string) => {
  const [now, setNow] = useState(Date.now);
  useInterval(() => setNow(Date.now()), INTERVALS.short);
  return elapsedSince(start, now);
};
