import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { useFresh } from '../../components/useFresh';
import { i18n } from '../../resources/i18n';
import { useFn, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { useIsFlowOpen } from '../orders/flow';
import { settleOrder } from '../orders/payByCard';
import { orderOf } from '../orders/savedOrders';
import { getDataByImei } from '../planBackend';
import { recentAnswer } from '../recentCheck';
import type { ImeiPlanInfo, NewTracker, OfferedPlan } from '../records';
import { describeTracker, offersFor } from './offers';

type Offer = { tracker: NewTracker; plans: OfferedPlan[] };

const getImeiData =
  (imei: string): Step<Promise<ImeiPlanInfo | { error?: string }>> =>
  async (dispatch, getState) => {
    const known = dispatch(recentAnswer(imei));
    if (known?.is === 'fine') return known.info;
    const { mms_user_id = 0 } = getState().userReducer.data;
    const answer = await getDataByImei(imei, mms_user_id);
    return answer?.data ?? { error: answer?.refusal.error };
  };

/**
 * The tracker with the plans that are offered for it, and nothing while they are fetched. What was paid, or
 * may have been, can't be chosen anew: then the order itself tells. `reload` is for another try, as plans and
 * prices may have changed.
 */
export const useTrackerPlans = (imei: string) => {
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const userId = useAppSelector(({ userReducer }) => userReducer.data.user_id);
  const begun = useAppSelector(state => orderOf(state, imei));
  const [loaded, setLoaded] = useState<Offer>();
  const isBusy = useIsFlowOpen();
  const isWanted = !loaded && !begun && !isBusy;

  const reload = useFn(async () => {
    const info = await dispatch(getImeiData(imei));
    if (!isMounted()) return;
    if ('imei' in info)
      return setLoaded({ tracker: describeTracker(info, userId), plans: offersFor(info, userId) });
    // What is on the screen can still be tried.
    if (loaded) return;
    ConfirmationModalNew.show({
      label: info.error || i18n.t('errors.common.message'),
      confirmText: i18n.t('button.back'),
      onConfirm: goBack,
      onDismissed: goBack,
    });
  });
  useEffect(() => {
    if (isWanted) reload();
  }, [isWanted, reload]);

  // A payment sheet that was closed without a signal leaves its charge open.
  useFresh(() => begun && dispatch(settleOrder(begun)));

  const ordered = begun && { tracker: begun.tracker, plans: begun.plan ? [begun.plan] : [] };
  return { offer: loaded ?? ordered, reload };
};
