import { useEffect, useState } from 'react';
import { VINTO } from '../../devices/models';
import type { StoreProduct } from '../../platform/appStore.types';
import { i18n } from '../../resources/i18n';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { loadStore } from '../inAppPurchases/phoneStore';
import type { OfferedPlan, StorePurchaseRecord } from '../records';

const offer = ({ productId, displayPrice, price, currencyCode }: StoreProduct): OfferedPlan => ({
  id: productId,
  period: 'y',
  amount: price,
  currency: currencyCode,
  price: displayPrice + i18n.t('iap.perYear'),
  title: i18n.t('iap.freeYearTitle', { price: displayPrice }),
});

/** Each purchase is for one tracker, so the first product is offered that the user does not have yet. */
export const storePlansFor = (
  model: string,
  products: StoreProduct[],
  held: Pick<StorePurchaseRecord, 'productId'>[],
): OfferedPlan[] => {
  const isHeld = ({ productId }: StoreProduct) => held.some(one => one.productId === productId);
  const next = products.find(product => !isHeld(product)) ?? products[0];
  return next && model === VINTO ? [offer(next)] : [];
};

/** The plans that the phone's store sells for a tracker: nothing until it answers, false if it doesn't. */
export const useStorePlans = (model: string, isWanted: boolean) => {
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const [isOpen, setOpen] = useState<boolean>();
  const { subscriptions, iapSubscriptions } = useAppSelector(state => state.subscriptionReducer);

  useEffect(() => {
    if (isWanted) dispatch(loadStore()).then(answer => isMounted() && setOpen(answer));
  }, [isWanted, dispatch, isMounted]);

  return isOpen ? storePlansFor(model, subscriptions, iapSubscriptions) : isOpen;
};
