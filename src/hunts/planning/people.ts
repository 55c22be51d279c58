import { isGone } from '../../api/lostAnswers';
import { ask } from '../../components/ConfirmationModalNew';
import { showFailure, showSuccess } from '../../components/toast';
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

const isSure = (question: 'removeHunt' | 'cancelInvite', name: string) =>
  ask({
    label: i18n.t(`hunt.${question}`, { name }),
    confirmText: i18n.t('button.remove'),
    cancelText: i18n.t('button.cancel'),
  });

/** Sends a member of the open hunt away. The list shows it. */
export const removeMember =
  ({ id, user_id, name }: HuntMemberRecord): Step<Promise<void>> =>
  async dispatch => {
    if (!(await isSure('removeHunt', name))) return;
    const isDone =
      (await dispatch(deleteHuntUser(user_id))) || (await dispatch(isGone(getHunters(), id)));
    if (!isDone) showFailure('errorScreen.somethingWentWrong');
  };

/** Withdraws an invitation to the open hunt. */
export const withdrawInvite =
  ({ id, user_id, name }: HuntInviteeRecord): Step<Promise<void>> =>
  async dispatch => {
    if (!(await isSure('cancelInvite', name))) return;
    const withdraw = user_id ? deleteHuntInvite : deleteHuntGuestInvite;
    const isAccepted = await dispatch(withdraw(id));
    const isDone = (await dispatch(isGone(getHuntPendingUsers(), id))) || isAccepted;
    if (isDone) showSuccess('hunt.pendingInviteDelete.success');
    else showFailure('hunt.pendingInviteDelete.failure', { lasts: 2500 });
  };
