import type { RootState } from '../store/types';
import type { SoldPlan } from './records';

/** This user's store purchase that the backend knows, and that no tracker has yet. */
export const unusedPlan = (
  { subscriptionReducer }: RootState,
  buyer?: number,
): SoldPlan | undefined =>
  subscriptionReducer.soldPlans.findLast(
    ({ userId, deviceId }) => userId === buyer && deviceId === undefined,
  );

export const lastSubscriptionId$ = (state: RootState) =>
  unusedPlan(state, state.userReducer.data.id)?.subscriptionId ?? null;
