import { showFailure } from '../../components/toast';
import type { Step } from '../../store/types';
import { getDataByImei } from '../planBackend';
import type { Order } from '../records';
import { store } from './keeping';

/** Nothing while the backend does not say. */
export const isRecorded =
  ({ form, road }: Order): Step<Promise<boolean | undefined>> =>
  async (_dispatch, getState) => {
    const { mms_user_id = 0 } = getState().userReducer.data;
    const answer = await getDataByImei(form.uniqueId, mms_user_id);
    if (!answer) return;
    if (answer.refusal) return answer.refusal.error.includes('IMEI already registered');
    // A tracker that brings its first year along never asked for a plan.
    return road === 'card' && !isPlanWanted(answer.data.license);
  };

/** These trackers still need a data plan. */
export const isPlanWanted = (license?: string) => license === 'unpaid' || license === 'korvalun';

type Send = () => Promise<Pick<Order, 'paymentId'> | undefined>;

/**
 * Has the backend record a plan, once: after a try that may have worked, the backend says first whether
 * the plan is there.
 */
export const recordPlan =
  (order: Order, send: Send): Step<Promise<Order | undefined>> =>
  async dispatch => {
    if (order.isRecordSent) {
      const isThere = await dispatch(isRecorded(order));
      if (isThere) return { ...order, stage: 'paid', paymentId: '0' };
      if (isThere === undefined) {
        showFailure('errors.common.message');
        return;
      }
    }
    await dispatch(store({ ...order, isRecordSent: true }));
    const recorded = await send();
    return recorded && { ...order, ...recorded, stage: 'paid' };
  };
