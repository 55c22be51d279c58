import { useState } from 'react';
import { useAnswer } from '../api/readOutcomes';
import { INTERVALS, useInterval } from '../resources/intervals';
import { useOnChange } from '../resources/utils/hooks';
import { useAppState } from './AppStateProvider';

/** Repeats a read that has failed, at first soon and then ever more rarely, until it works. */
export const useReadAgain = (method: string, read: () => unknown) => {
  const hasFailed = useAnswer(method) === false;
  const isActive = useAppState() === 'active';
  const [tries, setTries] = useState(0);
  useOnChange(hasFailed, () => setTries(0));
  const wait = Math.min(INTERVALS.medium * 2 ** tries, INTERVALS.minute);
  const readAgain = () => {
    setTries(tries + 1);
    read();
  };
  useInterval(readAgain, hasFailed && isActive ? wait : null);
};
