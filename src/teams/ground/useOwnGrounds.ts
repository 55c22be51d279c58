import { useEffect, useState } from 'react';
import type { GeofenceRecord } from '../../annotations/records';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { getOwnGrounds } from './actions';

/** The user's own hunting grounds, which a team can have a copy of. */
export const useOwnGrounds = () => {
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const [grounds, setGrounds] = useState<GeofenceRecord[]>([]);
  useEffect(() => {
    dispatch(getOwnGrounds()).then(found => isMounted() && setGrounds(found));
  }, [dispatch, isMounted]);
  return grounds;
};
