import type { Step } from '../../store/types';
import type { Order } from '../records';
import { getPlanStatus } from './planStatus';
import { saveOrder } from './savedOrders';
import { tellStatus } from './trouble';

type Send = () => Promise<Pick<Order, 'paymentId'> | undefined>;

/**
 * Has the backend record a plan, once: after a try that may have worked, the backend says first whether
 * the plan is there.
 */
export const recordPlan =
  (order: Order, send: Send): Step<Promise<Order | undefined>> =>
  async dispatch => {
    const status = order.isRecordSent ? await dispatch(getPlanStatus(order)) : 'open';
    // The user may have gone on with it on another phone.
    if (status === 'bought')
      return { ...order, stage: 'paid', paymentId: '0', isCreationSent: true };
    if (status !== 'open') {
      dispatch(tellStatus(order, status));
      return;
    }
    await dispatch(saveOrder({ ...order, isRecordSent: true }));
    const recorded = await send();
    return recorded && { ...order, ...recorded, stage: 'paid' };
  };
