import { showFailure } from '../../components/toast';
import type { Step } from '../../store/types';
import type { Order } from '../records';
import { forget, store } from './keeping';
import { standingOf } from './standing';
import { tellChanged } from './trouble';

type Send = () => Promise<Pick<Order, 'paymentId'> | undefined>;

/**
 * Has the backend record a plan, once: after a try that may have worked, the backend says first whether
 * the plan is there.
 */
export const recordPlan =
  (order: Order, send: Send): Step<Promise<Order | undefined>> =>
  async dispatch => {
    const standing = order.isRecordSent ? await dispatch(standingOf(order)) : 'open';
    if (standing === 'planned') return { ...order, stage: 'paid', paymentId: '0' };
    if (standing === undefined) {
      showFailure('errors.common.message');
      return;
    }
    if (standing === 'changed') {
      tellChanged();
      dispatch(forget(order));
      return;
    }
    await dispatch(store({ ...order, isRecordSent: true }));
    const recorded = await send();
    return recorded && { ...order, ...recorded, stage: 'paid' };
  };
