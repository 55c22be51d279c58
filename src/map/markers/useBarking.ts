/*
 * Turns the store's bark reports into the set of dogs that pulse. The effect sorts a report into
 * dogs that begin and dogs that end, updates the local set and keeps one timer per dog. When a
 * report or a timer ends a pulse, the dog leaves the local set and its removal is dispatched to
 * the store, whose change can run the effect again.
 */
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useAppState } from '../../components/AppStateProvider';
import type { BarkRecord } from '../../devices/records';
import { updateBarkingDevices, updateBarkingDevicesToStop } from '../../devices/setters';
import { dayjs } from '../../resources/dates';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { BARKING_TIMEOUT } from '../constants';

/** The dogs whose pulse the latest report starts or prolongs, and those whose pulse it ends. */
const readBarks = (barkingDevices: number[], barks: BarkRecord[]) => {
  if (!barks.length) return { begin: [], end: [] };
  const end = barks.filter(({ stop }) => Number(stop) === 1).map(({ device_id }) => device_id);
  return { begin: barkingDevices.filter(id => !end.includes(id)), end };
};

type Ids = ReadonlySet<number>;

/**
 * One constant, so that the hook returns the same set at each render while the app is not active.
 */
const nobody: Ids = new Set();

const withChanges = (old: Ids, begin: number[], end: number[]): Ids => {
  const next = new Set([...old, ...begin].filter(id => !end.includes(id)));
  // Keeps the old set when nothing has changed, which spares a render. Size alone does not tell:
  // old {7} with begin [8] and end [7] gives {8}, also of size 1.
  return next.size === old.size && begin.every(id => old.has(id)) ? old : next;
};

/** The dogs whose heads pulse now, because they have barked lately. */
export const useBarking = () => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const isAppActive = useAppState() === 'active';
  const barkingDevices = useAppSelector(state => state.devicesReducer.barkingDevices);
  const barks = useAppSelector(state => state.devicesReducer.barkingDevicesToStop);
  const [barking, setBarking] = useState(nobody);
  const timers = useRef(new Map<number, ReturnType<typeof setTimeout>>());

  useEffect(() => {
    // A report from before the phone slept, or from before another screen was open, says nothing
    // about now.
    const { lastFetch } = store.getState().devicesReducer;
    const isNews = lastFetch && dayjs().diff(lastFetch) < BARKING_TIMEOUT;
    // The empty list only keeps pulses from beginning; reported ends are still carried out.
    const { begin, end } = readBarks(isAppActive && isNews ? barkingDevices : [], barks);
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
  }, [dispatch, store, barkingDevices, barks, isAppActive]);

  // Separate from the effect above, whose cleanup would run at each change and stop timers that
  // nothing starts again, so that a dog would go on pulsing.
  useEffect(() => {
    const running = timers.current;
    return () => running.forEach(clearTimeout);
  }, []);

  return isAppActive ? barking : nobody;
};
