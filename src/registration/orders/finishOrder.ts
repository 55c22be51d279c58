import type { Step } from '../../store/types';
import { forgetCheck } from '../recentCheck';
import type { Order } from '../records';
import { buyInStore } from './buyInStore';
import { runAlone } from './flow';
import { recordIncludedYear } from './includedYear';
import { payByCard, recordCardPlan } from './payByCard';
import { type Creation, registerDevice } from './registerDevice';
import { isStillHis, saveOrder } from './savedOrders';

/** Gives the order as it is then, or nothing when it went no further; the user knows why by then. */
type Advance = (order: Order) => Step<Promise<Order | undefined>>;

/**
 * How an order gets from one stage to the next:
 *
 * - "unpaid": nobody has paid, unless `charge` was;
 * - "unrecorded": the plan is paid, or costs nothing yet, but the backend may not know of it;
 * - "paid": the plan stands, and only the device is missing.
 */
const steps: Record<Order['paidBy'], { unpaid?: Advance; unrecorded?: Advance }> = {
  included: { unrecorded: recordIncludedYear },
  card: { unpaid: payByCard, unrecorded: recordCardPlan },
  store: { unpaid: buyInStore },
};

/**
 * Goes on with an order from where it is until the tracker is among the user's devices. Each stage is
 * stored before the next one begins, so another try, or another start of the app, repeats only what is
 * missing.
 */
export const finishOrder =
  (order: Order): Step<Promise<Creation | undefined>> =>
  dispatch =>
    runAlone(async () => {
      forgetCheck();
      let at = order;
      while (at.stage !== 'paid') {
        const advance = steps[at.paidBy][at.stage];
        const next = advance && (await dispatch(advance(at)));
        if (!next) return;
        at = next;
        await dispatch(saveOrder(at));
        if (!dispatch(isStillHis(order))) return;
      }
      return dispatch(registerDevice(at));
    });
