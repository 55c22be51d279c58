/*
 * Joins the plans on offer, the user's pick and any order already begun into what the plan screen
 * shows, and carries the purchase through. Plans come from the phone's store or from the backend,
 * depending on `iap`. A begun order outranks both the offers and the pick, and locks the choice.
 * `next` starts or resumes the order, then moves on, shows a refusal or lets the user try again. A
 * store purchase that is approved later calls the same `next`.
 */
import { useEffect, useRef, useState } from 'react';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { i18n } from '../../resources/i18n';
import { useParams } from '../../resources/navigation';
import { useFn, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { finishOrder } from '../orders/finishOrder';
import { useIsFlowOpen } from '../orders/flow';
import { offerPaidOrder } from '../orders/offerPaidOrder';
import { begunOrder, keepPhoto, orderOf } from '../orders/savedOrders';
import { tellSupportNeeded } from '../orders/trouble';
import type { Order } from '../records';
import { unusedPlan } from '../selectors';
import { useArrival } from '../useArrival';
import { isSameOffer } from './offers';
import { useStorePlans } from './useStorePlans';
import { useTrackerPlans } from './useTrackerPlans';

/** A purchase may be approved days later. If that happens on this screen, the tracker is created at once. */
const useStoreCompletion = (imei: string, complete: () => void) => {
  // Null stands for "no unused plan", so that it compares plainly with the ids.
  const lastId = useAppSelector(
    state => unusedPlan(state, state.userReducer.data.id, imei)?.subscriptionId ?? null,
  );
  // Starts with the plan that is there when the screen opens, so that one doesn't count as news.
  // Null followed by an id runs `complete`; the same id from the start does not.
  const known = useRef(lastId);
  const run = useFn(complete);
  useEffect(() => {
    const isNew = lastId !== null && lastId !== known.current;
    // Null is noted as well, so a plan that goes and comes back counts as new.
    known.current = lastId;
    if (isNew) run();
  }, [lastId, run]);
};

/** What can be chosen and paid for a new tracker, and how that goes on. */
export const useDataPlan = () => {
  const { device, photo, iap } = useParams<'DataPlan'>();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const arrive = useArrival();
  const userId = useAppSelector(({ userReducer }) => Number(userReducer.data.id));
  const begun = useAppSelector(state => orderOf(state, device.uniqueId));
  const isBusy = useIsFlowOpen();
  // Stays chosen when the order is forgotten, as nothing was paid.
  const [picked, setPicked] = useState(begun?.plan);
  const [isTaken, setTaken] = useState(false);

  const { offer, reload } = useTrackerPlans(device.uniqueId);
  const storePlans = useStorePlans(device.model, iap);
  const tracker = offer?.tracker;
  // Undefined while loading; the store's list may also be false.
  const offered = iap ? storePlans : offer?.plans;
  // The price counts, too: a plan begun at 99 and now sold at 109 is not the same offer.
  const isOffered = (offered || []).some(one => isSameOffer(one, begun?.plan));
  // A begun order whose plan is no longer offered, or not loaded yet, is shown alone, at the price
  // the user agreed to.
  const plans = begun?.plan && !isOffered ? [begun.plan] : offered;
  const choice = plans || [];
  // A vehicle without a yearly plan gets no preselection, and `next` does nothing until the user
  // picks one.
  const preselected = tracker?.isVehicle ? choice.find(({ period }) => period === 'y') : choice[0];
  // The pick is looked up by id, so after a reload the plan has its current price; if it has left
  // the list, the preselected one takes its place.
  const plan = begun?.plan ?? choice.find(({ id }) => id === picked?.id) ?? preselected;
  // What was paid, or may have been, can't be changed any more.
  const isLocked = isBusy || Boolean(begun);

  const next = async () => {
    if (!tracker || !plan) return;
    const payload = JSON.stringify({ activeSubscription: plan, inApp: iap });
    dispatch(logAction({ activityId: activity.dataPlanPay, payload }));
    // A begun order keeps its stage, form and photo, so resuming goes on from there and does not
    // start as unpaid.
    const order: Order = begun
      ? { ...begun, plan }
      : {
          userId,
          form: device,
          photo: await keepPhoto(photo),
          tracker,
          plan,
          paidBy: iap ? 'store' : 'card',
          stage: 'unpaid',
        };
    const creation = await dispatch(finishOrder(order));
    // Comes before the check for the screen, so a created tracker is followed up even if the user
    // has left.
    if (creation && creation !== 'refused') return arrive(device, creation.photo);
    // With the screen gone there is no place for the refusal's modal: a refusal is told through
    // support's message, and an unfinished order is handed to `offerPaidOrder`.
    if (isMounted()) {
      setTaken(creation === 'refused');
      // Asks the store afresh, as `begun` dates from the render before the order. If no order is
      // left from a card payment, the plans are fetched again.
      if (!iap && !dispatch(begunOrder(device.uniqueId))) reload();
    } else if (creation) tellSupportNeeded(i18n.t('imeiAlreadyRegistered'));
    else dispatch(offerPaidOrder());
  };
  useStoreCompletion(device.uniqueId, () => {
    // Resumes an order that exists, and not while a flow is open, which would run it twice.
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
    isLocked,
    next,
    refusal: { isVisible: isTaken, onClosePress: () => setTaken(false) },
  };
};
