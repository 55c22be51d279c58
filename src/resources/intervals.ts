import { useEffect, useRef } from 'react';

/** Polling periods in milliseconds. */
export const INTERVALS = {
  short: 1000,
  medium: 5000,
  long: 10000,
  longer: 20000,
  extraLong: 30000,
  minute: 60000,
  superLong: 60000,
  minutes2: 120000,
} as const;

/** Calls the latest callback every `delay` milliseconds; null stops it. */
export const useInterval = (callback: () => void, delay: number | null) => {
  const latest = useRef(callback);
  useEffect(() => {
    latest.current = callback;
  });
  useEffect(() => {
    if (delay === null) return;
    const timer = setInterval(() => latest.current(), delay);
    return () => clearInterval(timer);
  }, [delay]);
};
