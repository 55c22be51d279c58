import type { Step } from '../../store/types';
import { isStillSold } from '../dataPlan/offers';
import { getDataByImei } from '../planBackend';
import type { Order } from '../records';

/** Whether a tracker with this licence still needs a data plan. */
export const isPlanWanted = (license?: string) => license === 'unpaid' || license === 'korvalun';

/** Whether the data service of a tracker with this licence is paid, or on trial. */
export const isPlanPaid = (license?: string) => license === 'paid' || license === 'test';

/**
 * What the backend says now of an ordered plan; nothing while it does not say:
 *
 * - "bought": the tracker has its plan, from this phone or another one;
 * - "changed": the plan is not sold any more, or not at the price that the user has seen;
 * - "unclear": nobody knows the tracker's licence;
 * - "open": it can be paid.
 */
export const getPlanStatus =
  (order: Order): Step<Promise<'bought' | 'changed' | 'unclear' | 'open' | undefined>> =>
  async (_dispatch, getState) => {
    const { form, paidBy, plan, stage } = order;
    const { mms_user_id = 0 } = getState().userReducer.data;
    const answer = await getDataByImei(form.uniqueId, mms_user_id);
    if (!answer) return;
    if (answer.refusal?.error.includes('IMEI already registered')) return 'bought';
    // Any other refusal leaves open what the tracker has: nobody pays for it then.
    if (answer.refusal) return stage === 'unpaid' ? undefined : 'open';
    // A tracker that brings its first year along never asked for a plan.
    if (paidBy === 'included') return 'open';
    const { license } = answer.data;
    if (isPlanPaid(license)) return 'bought';
    if (!isPlanWanted(license)) return 'unclear';
    return paidBy === 'card' && !isStillSold(answer.data, plan) ? 'changed' : 'open';
  };

/** The tracker has its plan, but nothing was paid for it here. */
export const boughtElsewhere = (order: Order): Order => ({
  ...order,
  charge: undefined,
  stage: 'paid',
  paymentId: '0',
  isBoughtElsewhere: true,
});
