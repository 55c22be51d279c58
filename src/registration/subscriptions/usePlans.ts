import { useEffect, useState } from 'react';
import { useFn, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { connectStore, loadStorePurchases } from '../inAppPurchases/phoneStore';
import { fetchSubscriptions } from '../planBackend';
import type { SubscriptionRecord } from '../records';

/**
 * What the user pays by card, and in the phone's store, whose account may have changed since the last time.
 * The backend's list is undefined while it is fetched, and null when it did not come.
 */
export const usePlans = () => {
  const dispatch = useAppDispatch();
  const accountId = useAppSelector(({ userReducer }) => userReducer.data.mms_user_id);
  const purchases = useAppSelector(
    ({ subscriptionReducer }) => subscriptionReducer.iapSubscriptions,
  );
  const isMounted = useMounted();
  const [list, setList] = useState<SubscriptionRecord[] | null>();

  const load = useFn(async () => {
    dispatch(connectStore()).then(isOpen => isOpen && dispatch(loadStorePurchases()));
    const found = accountId ? await fetchSubscriptions(accountId) : [];
    // A list that can't be read anew stays as it was.
    if (isMounted()) setList(now => found ?? now ?? null);
  });
  const forget = (imei: string) => {
    setList(now => now?.filter(plan => plan.imei !== imei));
    load();
  };
  useEffect(() => {
    load();
  }, [load]);
  return { list, purchases, load, forget };
};
