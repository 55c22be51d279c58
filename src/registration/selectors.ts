import type { RootState } from '../store/types';
import type { SoldPlan } from './records';

/**
 * This user's store purchase that the backend knows, and that no tracker has yet. With the IMEI of a tracker
 * it is one that this tracker may have: no other one waits for it.
 */
export const unusedPlan = (
  { subscriptionReducer }: RootState,
  buyer?: number,
  imei?: string,
): SoldPlan | undefined => {
  const { orders, soldPlans } = subscriptionReducer;
  const isForAnother = ({ imei: wanted }: SoldPlan) =>
    wanted !== imei &&
    orders.some(
      ({ userId, form, isRefused }) => userId === buyer && form.uniqueId === wanted && !isRefused,
    );
  return soldPlans.findLast(
    plan => plan.userId === buyer && plan.deviceId === undefined && !(imei && isForAnother(plan)),
  );
};

export const lastSubscriptionId$ = (state: RootState) =>
  unusedPlan(state, state.userReducer.data.id)?.subscriptionId ?? null;
