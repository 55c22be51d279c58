import { useEffect, useState } from 'react';
import { useFn, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { fetchSubscriptions } from '../planBackend';
import type { SubscriptionRecord } from '../records';
import { loadStorePurchases, openCounter } from '../store/counter';

/** The list is undefined while it is fetched, and null when it did not come. */
export const useBackendPlans = () => {
  const accountId = useAppSelector(({ userReducer }) => userReducer.data.mms_user_id);
  const isMounted = useMounted();
  const [list, setList] = useState<SubscriptionRecord[] | null>();
  const load = useFn(async () => {
    const found = accountId ? await fetchSubscriptions(accountId) : [];
    if (isMounted()) setList(found ?? null);
  });
  useEffect(() => {
    load();
  }, [load]);
  return { list, load };
};

/** What the phone's store has sold, looked up anew: its account may have changed. */
export const useStorePurchases = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(openCounter()).then(isOpen => {
      if (isOpen) dispatch(loadStorePurchases());
    });
  }, [dispatch]);
  return useAppSelector(({ subscriptionReducer }) => subscriptionReducer.iapSubscriptions);
};
