import type { Step } from '../../store/types';
import { forgetCheck } from '../recentCheck';
import type { Order } from '../records';
import { payByCard, recordCardPlan } from './cardRoad';
import { type Creation, createDevice } from './createDevice';
import { runAlone } from './flow';
import { recordIncludedYear } from './includedRoad';
import { isStillHis, store } from './keeping';
import { buyInStore } from './storeRoad';

/** Gives the order as it is then, or nothing when it went no further; the user knows why by then. */
type Advance = (order: Order) => Step<Promise<Order | undefined>>;

/**
 * How an order gets from one stage to the next:
 *
 * - "unpaid": nobody has paid, unless `charge` was;
 * - "unrecorded": the plan is paid, or costs nothing yet, but the backend may not know of it;
 * - "paid": the plan stands, and only the device is missing.
 */
const roads: Record<Order['road'], { unpaid?: Advance; unrecorded?: Advance }> = {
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
        const advance = roads[at.road][at.stage];
        const next = advance && (await dispatch(advance(at)));
        if (!next) return;
        at = next;
        await dispatch(store(at));
        if (!dispatch(isStillHis(order))) return;
      }
      return dispatch(createDevice(at));
    });
