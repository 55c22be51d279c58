import { offer } from '../../components/form/keptForm';
import type { RootState, Step } from '../../store/types';
import type { Order } from '../records';
import { unusedPlan } from '../selectors';
import { isFlowOpen } from './flow';
import { settleOrder } from './payByCard';

const ordersOf = ({ subscriptionReducer, userReducer }: RootState) =>
  subscriptionReducer.orders.filter(({ userId }) => userId === userReducer.data.id);

/** Leads the user back to a tracker that he may have paid for and does not have yet. */
export const offerPaidOrder = (): Step<Promise<void>> => async (dispatch, getState) => {
  if (isFlowOpen()) return;
  for (const order of ordersOf(getState())) await dispatch(settleOrder(order));
  const hasPlan = ({ userId, form }: Order) => unusedPlan(getState(), userId, form.uniqueId);
  const mayBePaid = (order: Order) =>
    order.paidBy === 'card' ||
    (order.paidBy === 'store' && (order.stage !== 'unpaid' || hasPlan(order)));
  const order = ordersOf(getState()).find(one => !one.isRefused && mayBePaid(one));
  if (!order || isFlowOpen()) return;
  const { form: device, photo, paidBy } = order;
  offer(['DataPlan', { device, photo, iap: paidBy === 'store' }]);
};
