import { useEffect, useRef, useState } from 'react';
import { useAppState } from '../../components/AppStateProvider';
import { updateBarkingDevices, updateBarkingDevicesToStop } from '../../devices/setters';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { readBarks } from './barking';
import { BARKING_TIMEOUT } from './records';

type Ids = ReadonlySet<number>;

const nobody: Ids = new Set();

const withChanges = (old: Ids, begin: number[], end: number[]): Ids => {
  const next = new Set([...old, ...begin].filter(id => !end.includes(id)));
  return next.size === old.size && begin.every(id => old.has(id)) ? old : next;
};

/** The dogs whose heads pulse now. */
export const useBarking = () => {
  const dispatch = useAppDispatch();
  const isAppActive = useAppState() === 'active';
  const barkingDevices = useAppSelector(state => state.devicesReducer.barkingDevices);
  const barks = useAppSelector(state => state.devicesReducer.barkingDevicesToStop);
  const [barking, setBarking] = useState(nobody);
  const timers = useRef(new Map<number, ReturnType<typeof setTimeout>>());

  useEffect(() => {
    const { begin, end } = readBarks({ barkingDevices, barks, isAppActive });
    setBarking(old => withChanges(old, begin, end));
    for (const id of end) {
      clearTimeout(timers.current.get(id));
      dispatch(updateBarkingDevicesToStop(id, false));
      dispatch(updateBarkingDevices(id, false));
    }
    for (const id of begin) {
      clearTimeout(timers.current.get(id));
      const quiet = () => {
        setBarking(old => withChanges(old, [], [id]));
        dispatch(updateBarkingDevices(id, false));
      };
      timers.current.set(id, setTimeout(quiet, BARKING_TIMEOUT));
    }
  }, [dispatch, barkingDevices, barks, isAppActive]);

  useEffect(() => {
    const running = timers.current;
    return () => running.forEach(clearTimeout);
  }, []);

  return isAppActive ? barking : nobody;
};
