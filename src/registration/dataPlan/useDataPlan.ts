import { useEffect, useRef, useState } from 'react';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { useParams } from '../../resources/navigation';
import { useFn } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { finishOrder } from '../orders/finishOrder';
import { useFlow } from '../orders/flow';
import { keepPhoto, orderOf } from '../orders/keeping';
import type { OfferedPlan, Order } from '../records';
import { lastSubscriptionId$ } from '../selectors';
import { useArrival } from '../useArrival';
import { useStorePlans } from './useStorePlans';
import { useTrackerPlans } from './useTrackerPlans';

/** What was pending for days may be paid while the screen is open: then the tracker is created at once. */
const useStoreCompletion = (complete: () => void) => {
  const lastId = useAppSelector(lastSubscriptionId$);
  const known = useRef(lastId);
  const run = useFn(complete);
  useEffect(() => {
    const isNew = lastId !== null && lastId !== known.current;
    known.current = lastId;
    if (isNew) run();
  }, [lastId, run]);
};

/** What can be chosen and paid for a new tracker, and how that goes on. */
export const useDataPlan = () => {
  const { device, photo, iap } = useParams<'DataPlan'>();
  const dispatch = useAppDispatch();
  const arrive = useArrival();
  const userId = useAppSelector(({ userReducer }) => Number(userReducer.data.id));
  const begun = useAppSelector(state => orderOf(state, device.uniqueId));
  const isBusy = Boolean(useFlow());
  const [picked, setPicked] = useState<OfferedPlan>();
  const [isTaken, setTaken] = useState(false);

  const offer = useTrackerPlans(device.uniqueId);
  const storePlans = useStorePlans(device.model, iap);
  const tracker = offer?.tracker;
  const offered = iap ? storePlans : offer?.plans;
  const isOffered = (offered || []).some(({ id }) => id === begun?.plan?.id);
  const plans = begun?.plan && !isOffered ? [begun.plan] : offered;
  const choice = plans || [];
  const preselected = tracker?.isVehicle ? choice.find(({ period }) => period === 'y') : choice[0];
  const plan = begun?.plan ?? picked ?? preselected;

  const next = async () => {
    if (!tracker || !plan) return;
    const payload = JSON.stringify({ activeSubscription: plan, inApp: iap });
    dispatch(logAction({ activityId: activity.dataPlanPay, payload }));
    const order: Order = begun ?? {
      userId,
      form: device,
      photo: await keepPhoto(photo),
      tracker,
      plan,
      road: iap ? 'store' : 'card',
      stage: 'unpaid',
    };
    const creation = await dispatch(finishOrder(order));
    if (creation === 'refused') setTaken(true);
    else if (creation) arrive(device, creation.photo);
  };
  useStoreCompletion(() => {
    if (iap && begun && !isBusy) next();
  });

  return {
    tracker,
    /** Nothing while they are fetched, and false when the phone's store does not answer. */
    plans,
    plan,
    choose: setPicked,
    isBegun: Boolean(begun),
    isBusy,
    next,
    refusal: { isVisible: isTaken, onClosePress: () => setTaken(false) },
  };
};
