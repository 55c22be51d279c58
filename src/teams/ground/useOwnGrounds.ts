import { useEffect, useState } from 'react';
import type { GeofenceRecord } from '../../annotations/records';
import { useAppDispatch } from '../../store/hooks';
import { getOwnGrounds } from './actions';

/** The user's own hunting grounds, which a team can get a copy of. */
export const useOwnGrounds = () => {
  const dispatch = useAppDispatch();
  const [grounds, setGrounds] = useState<GeofenceRecord[]>([]);
  useEffect(() => {
    dispatch(getOwnGrounds()).then(setGrounds);
  }, [dispatch]);
  return grounds;
};
