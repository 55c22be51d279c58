import type { RootState } from '../store/types';
import type { SoldPlan } from './records';

/** The user's store purchase that the backend knows, and that no tracker has yet. */
export const unusedPlan = ({ subscriptionReducer, userReducer }: RootState): SoldPlan | undefined =>
  subscriptionReducer.soldPlans.findLast(
    ({ userId, deviceId }) => userId === userReducer.data.id && deviceId === undefined,
  );

export const lastSubscriptionId$ = (state: RootState) => unusedPlan(state)?.subscriptionId ?? null;
