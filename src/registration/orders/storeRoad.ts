import { showAlert } from '../../platform/alert';
import type { StoreFailure } from '../../platform/appStore.types';
import { i18n } from '../../resources/i18n';
import type { Step } from '../../store/types';
import type { Order } from '../records';
import { lastSubscriptionId$ } from '../selectors';
import { storeName } from '../settings';
import { closePendingSubscriptions, openCounter, sell } from '../store/counter';
import { isFlowLeft } from './flow';
import { forget, forgetPhoto, store } from './keeping';

const tellFailure = ({ code, message }: StoreFailure) => {
  if (code === 'user-cancelled') return;
  if (code === 'already-owned') showAlert(i18n.t('iap.alreadyPurchased'));
  else showAlert(i18n.t('error'), (code && message) || i18n.t('iap.unknownError'));
};

const tellNoStore = () =>
  showAlert(
    i18n.t('iap.errorConnectionStore', { store: storeName }),
    i18n.t('iap.errorConnectionStoreDescription'),
  );

/** Nothing is bought while something waits that was bought before. */
const findLeftOver = (): Step<Promise<'nothing' | 'unrecorded' | 'no store'>> => async dispatch => {
  if (!(await dispatch(openCounter()))) return 'no store';
  const taken = await dispatch(closePendingSubscriptions()).catch(() => undefined);
  if (!taken) return 'no store';
  return taken.includes('unrecorded') ? 'unrecorded' : 'nothing';
};

/** Buys the plan in the phone's store, unless the user has one that no tracker uses. */
export const buyInStore =
  (order: Order): Step<Promise<Order | undefined>> =>
  async (dispatch, getState) => {
    const isBought = () => lastSubscriptionId$(getState()) !== null;
    const paid: Order = { ...order, stage: 'paid', paymentId: 'false' };
    if (isBought()) return paid;

    const leftOver = await dispatch(findLeftOver());
    if (isBought()) return paid;
    if (leftOver === 'no store') tellNoStore();
    if (leftOver === 'unrecorded') tellFailure({});
    if (leftOver !== 'nothing' || isFlowLeft()) return;

    // Without it nobody would know later who has asked for the purchase.
    await dispatch(store(order));
    const sale = await dispatch(sell(String(order.plan?.id)));
    if (isBought()) return paid;
    if ('isPending' in sale) showAlert(i18n.t('iap.iapInProgress'));
    if ('taken' in sale) tellFailure({});
    if (!('failure' in sale)) return;
    tellFailure(sale.failure);
    dispatch(forget(order));
    forgetPhoto(order.photo);
  };
