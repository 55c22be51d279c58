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
    const counter = () => import('./counter');
    const open = () =>
      counter().then(
        ({ openCounter }) => dispatch(openCounter()),
        () => undefined,
      );
    const timer = setTimeout(open, INTERVALS.long);
    return () => {
      clearTimeout(timer);
      counter().then(
        ({ closeCounter }) => closeCounter(),
        () => undefined,
      );
    };
  }, [dispatch]);
  return null;
};
