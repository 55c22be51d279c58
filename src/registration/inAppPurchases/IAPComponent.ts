import { useEffect } from 'react';
import { INTERVALS } from '../../resources/intervals';
import { useAppDispatch } from '../../store/hooks';

/**
 * Keeps the phone's store connected while a user is signed in: a purchase may be paid, or be left over, at
 * any time. The map comes first, so even the code for it is loaded later.
 */
export const IAPComponent = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const load = () => import('./phoneStore');
    const open = () =>
      load().then(
        ({ connectStore }) => dispatch(connectStore()),
        () => undefined,
      );
    const timer = setTimeout(open, INTERVALS.long);
    return () => {
      clearTimeout(timer);
      load().then(
        ({ disconnectStore }) => disconnectStore(),
        () => undefined,
      );
    };
  }, [dispatch]);
  return null;
};
