/*
 * Takes the user from the question to the result of leaving a hunt: ask, log, send, then either
 * `onLeft` or a failure toast. `isLeaving` spans all of it.
 */
import { useState } from 'react';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { ask } from '../../components/ConfirmationModalNew';
import { hideToast, showFailure } from '../../components/toast';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import { leaveHunt, quitForSure } from '../actions';
import type { HuntRecord } from '../records';

/** Leaves the hunt. Asks first; `onLeft` closes the screen. */
export const useLeaving = ({ id, ongoing }: HuntRecord, onLeft: () => void) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [isLeaving, setLeaving] = useState(false);
  const leave = async () => {
    setLeaving(true);
    const isSure = await ask({
      label: t('hunt.leave.title'),
      messages: [{ message: t('hunt.leave.message') }],
      confirmText: t('button.confirm'),
      cancelText: t('button.cancel'),
    });
    if (isSure) {
      // Takes down an earlier toast, so that it isn't mistaken for the result of this attempt.
      hideToast();
      const payload = JSON.stringify({ id, ongoing: ongoing === 1 });
      dispatch(logAction({ activityId: activity.huntLeft, payload }));
      // Returns before the reset below: after a success `isLeaving` stays true, and the answer
      // doesn't jump back while the screen closes.
      if (await dispatch(quitForSure(leaveHunt, id))) return onLeft();
      showFailure('errorScreen.somethingWentWrong');
    }
    setLeaving(false);
  };
  return { isLeaving, leave };
};
