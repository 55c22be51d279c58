import { isGone } from '../../api/lostAnswers';
import { ask } from '../../components/ConfirmationModalNew';
import { hideToast, showFailure, showSuccess } from '../../components/toast';
import { i18n } from '../../resources/i18n';
import type { Step } from '../../store/types';
import {
  deleteHuntGuestInvite,
  deleteHuntInvite,
  deleteHuntUser,
  getHunters,
  getHuntPendingUsers,
} from '../actions';
import type { HuntInviteeRecord, HuntMemberRecord } from '../records';

const isSure = async (question: 'removeHunt' | 'cancelInvite', name: string) => {
  const answer = await ask({
    label: i18n.t(`hunt.${question}`, { name }),
    confirmText: i18n.t('button.remove'),
    cancelText: i18n.t('button.cancel'),
  });
  if (answer) hideToast();
  return answer;
};

/**
 * Runs a removal, then reads the list of people: it tells whether the removal was done although the
 * answer got lost. With another hunt open by now, the list would be that hunt's.
 */
const forSure =
  (
    sent: Step<Promise<boolean>>,
    list: ReturnType<typeof getHunters> | ReturnType<typeof getHuntPendingUsers>,
    goneId: number,
  ): Step<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { activeHunt } = getState().huntReducer;
    const isDone = await dispatch(sent);
    if (getState().huntReducer.activeHunt !== activeHunt) return isDone;
    return (await dispatch(isGone(list, goneId))) || isDone;
  };

/** Sends a member of the open hunt away. */
export const removeMember =
  ({ id, user_id, name }: HuntMemberRecord): Step<Promise<void>> =>
  async dispatch => {
    if (!(await isSure('removeHunt', name))) return;
    const isDone = await dispatch(forSure(deleteHuntUser(user_id), getHunters(), id));
    if (!isDone) showFailure('errorScreen.somethingWentWrong');
  };

/** Withdraws an invitation to the open hunt. */
export const withdrawInvite =
  ({ id, user_id, name }: HuntInviteeRecord): Step<Promise<void>> =>
  async dispatch => {
    if (!(await isSure('cancelInvite', name))) return;
    const withdraw = user_id ? deleteHuntInvite : deleteHuntGuestInvite;
    const isDone = await dispatch(forSure(withdraw(id), getHuntPendingUsers(), id));
    if (isDone) showSuccess('hunt.pendingInviteDelete.success');
    else showFailure('hunt.pendingInviteDelete.failure', { lasts: 2500 });
  };
