import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { paymentSheet } from '../../platform/paymentSheet';
import type { SheetOrder, SheetProblem } from '../../platform/paymentSheet.types';
import { colors } from '../../resources/colors';
import { dayjs } from '../../resources/dates';
import { i18n } from '../../resources/i18n';
import type { Step } from '../../store/types';
import type { Order } from '../records';
import { setPendingIapPayment } from '../setters';
import { isFlowLeft } from './flow';
import { saveOrder } from './savedOrders';
import { reportTrouble, tell } from './trouble';

type Customer = Pick<SheetOrder, 'publishableKey' | 'customerId' | 'ephemeralKey'>;

const sheetFor = (
  { tracker, plan }: Order,
  { publishableKey, customerId, ephemeralKey }: Customer,
  secret: SheetOrder['secret'],
  country = '',
): SheetOrder => {
  const interval = plan?.period === 'm' ? 'month' : 'year';
  return {
    publishableKey,
    customerId,
    ephemeralKey,
    secret,
    country,
    merchantName: tracker.model || 'Tovisk',
    accent: colors.yelow,
    currency: plan?.currency ?? '',
    plan: {
      label: plan?.price ?? '',
      amount: plan?.amount ?? '',
      interval,
      startDate: dayjs().add(1, interval).toDate(),
    },
  };
};

/** What has stopped the payment, and where. */
type Stop = { at: 'left' | 'initP' | 'presentSheet' | 'initPayment'; problem: SheetProblem };

const present =
  (sheet: SheetOrder): Step<Promise<Stop | undefined>> =>
  async dispatch => {
    try {
      const unready = await paymentSheet.prepare(sheet);
      if (unready) return { at: 'initP', problem: unready };
      if (isFlowLeft()) return { at: 'left', problem: { code: 'Canceled', message: '' } };
      dispatch(setPendingIapPayment(true));
      const problem = await paymentSheet.present();
      return problem && { at: 'presentSheet', problem };
    } catch (failure) {
      const { message = '' } = (failure ?? {}) as { message?: string };
      return { at: 'initPayment', problem: { code: '', message } };
    }
  };

const tellStop =
  (order: Order, { at, problem }: Stop, customerId: string): Step =>
  dispatch => {
    const message = problem.message || i18n.t('error');
    const error = at === 'initP' ? JSON.stringify(problem) : message;
    tell(at === 'presentSheet' ? problem.code : i18n.t('error'), error);
    const reported = problem.code === 'Canceled' ? undefined : error;
    const code = problem.code || 400;
    dispatch(reportTrouble(order, { at, error, code, customerId, reported }));
  };

/**
 * Has the user pay or leave his card, and tells him when nothing came of it. What the sheet calls failed may
 * have been paid all the same: "unknown" while the payment service does not say.
 */
export const showSheet =
  (
    order: Order,
    customer: Customer,
    secret: SheetOrder['secret'],
  ): Step<Promise<'done' | 'over' | 'unknown'>> =>
  async (dispatch, getState) => {
    const { customerId, publishableKey } = customer;
    await dispatch(saveOrder(order));
    const payload = JSON.stringify({ customer: { customerId } });
    dispatch(logAction({ activityId: activity.cardSubscriptionCreated, payload }));
    const { country } = getState().userReducer.data;
    const stop = await dispatch(present(sheetFor(order, customer, secret, country)));
    // Asked also after "Canceled": Android's sheet has said so of what was paid.
    const mayBePaid = stop && stop.at !== 'initP' && stop.at !== 'left' && 'payment' in secret;
    const status = mayBePaid
      ? await paymentSheet.statusOf(secret.payment, publishableKey).catch(() => 'unknown')
      : 'gone';
    dispatch(setPendingIapPayment(false));
    if (!stop || status === 'paid') return 'done';
    if (stop.at !== 'left') dispatch(tellStop(order, stop, customerId));
    return status === 'unknown' ? 'unknown' : 'over';
  };
