import { offer } from '../../components/form/keptForm';
import type { RootState, Step } from '../../store/types';
import type { Order } from '../records';
import { lastSubscriptionId$ } from '../selectors';
import { settleOrder } from './cardRoad';
import { isFlowOpen } from './flow';

const ordersOf = ({ subscriptionReducer, userReducer }: RootState) =>
  subscriptionReducer.orders.filter(({ userId }) => userId === userReducer.data.id);

/** Leads the user back to a tracker that he may have paid for and does not have yet. */
export const offerPaidOrder = (): Step<Promise<void>> => async (dispatch, getState) => {
  if (isFlowOpen()) return;
  for (const order of ordersOf(getState())) await dispatch(settleOrder(order));
  const hasPlan = lastSubscriptionId$(getState()) !== null;
  const mayBePaid = ({ road, stage }: Order) =>
    road === 'card' || (road === 'store' && (stage !== 'unpaid' || hasPlan));
  const order = ordersOf(getState()).find(one => !one.isRefused && mayBePaid(one));
  if (!order || isFlowOpen()) return;
  const { form: device, photo, road } = order;
  offer(['DataPlan', { device, photo, iap: road === 'store' }]);
};
