import { offer } from '../../components/form/keptForm';
import type { Step } from '../../store/types';
import type { Order } from '../records';
import { lastSubscriptionId$ } from '../selectors';
import { isFlowOpen } from './flow';

/** Leads the user back to a tracker that he may have paid for and does not have yet. */
export const offerPaidOrder = (): Step => (_dispatch, getState) => {
  const { subscriptionReducer, userReducer } = getState();
  const hasPlan = lastSubscriptionId$(getState()) !== null;
  const mayBePaid = ({ road, stage, charge }: Order) =>
    road !== 'included' && (stage !== 'unpaid' || charge?.isDue || (road === 'store' && hasPlan));
  const order = subscriptionReducer.orders.find(
    one => one.userId === userReducer.data.id && !one.isRefused && mayBePaid(one),
  );
  if (!order || isFlowOpen()) return;
  const { form: device, photo, road } = order;
  offer(['DataPlan', { device, photo, iap: road === 'store' }]);
};
