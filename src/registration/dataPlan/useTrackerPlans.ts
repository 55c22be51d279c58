import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { i18n } from '../../resources/i18n';
import { useFn, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { orderOf } from '../orders/keeping';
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
 * The tracker with the plans that are offered for it, and nothing while they are fetched. Once money has
 * begun to flow, the backend might call the tracker registered: then the order itself tells.
 */
export const useTrackerPlans = (imei: string): Offer | undefined => {
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const userId = useAppSelector(({ userReducer }) => userReducer.data.user_id);
  const begun = useAppSelector(state => orderOf(state, imei));
  const [offer, setOffer] = useState<Offer>();
  const isWanted = !offer && !begun;

  const load = useFn(async () => {
    const info = await dispatch(getImeiData(imei));
    if (!isMounted()) return;
    if ('imei' in info)
      return setOffer({ tracker: describeTracker(info), plans: offersFor(info, userId) });
    ConfirmationModalNew.show({
      label: info.error || i18n.t('errors.common.message'),
      confirmText: i18n.t('button.back'),
      onConfirm: goBack,
      onDismissed: goBack,
    });
  });
  useEffect(() => {
    if (isWanted) load();
  }, [isWanted, load]);

  return offer ?? (begun && { tracker: begun.tracker, plans: begun.plan ? [begun.plan] : [] });
};
