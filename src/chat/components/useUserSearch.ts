/*
 * Keeps a list of users that matches a search text and tells whether a request is running. The
 * first request goes out on mount, while typed searches wait for a pause. The timer and the latest
 * text are refs, because changing them must not cause a render.
 */
import { useEffect, useRef, useState } from 'react';
import { useFn } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { findUsers } from '../actions';
import type { ChatUserRecord } from '../records';

/** Milliseconds after the last letter. */
const PAUSE = 1000;

/** The users of the app, or those whom a text fits. */
export const useUserSearch = () => {
  const dispatch = useAppDispatch();
  const [users, setUsers] = useState<ChatUserRecord[]>([]);
  const [isLoading, setLoading] = useState(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const wanted = useRef('');

  const load = useFn(async (pattern: string) => {
    wanted.current = pattern;
    setLoading(true);
    const found = await dispatch(findUsers(pattern));
    // If the answer for "an" comes after "anna" was requested, it is dropped. Loading then stays
    // on until the answer for "anna" is there.
    if (wanted.current !== pattern) return;
    // A request without a result ends the loading but keeps the users found before.
    if (found) setUsers(found);
    setLoading(false);
  });
  useEffect(() => {
    load('');
    // Stops a search that is still waiting when the component goes away.
    return () => clearTimeout(timer.current);
  }, [load]);

  const search = (pattern: string) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(load, PAUSE, pattern);
  };
  return { users, isLoading, load: () => load(''), search };
};
