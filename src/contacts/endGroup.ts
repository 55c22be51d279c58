import { activity } from '../api/activities';
import { logAction } from '../api/log';
import { isGone } from '../api/lostAnswers';
import { ask } from '../components/ConfirmationModalNew';
import { showOutcome } from '../components/toast';
import { i18n } from '../resources/i18n';
import type { Step } from '../store/types';
import { deleteContactGroup, getContactGroups, leaveContactGroup } from './groupActions';
import type { ContactGroupRecord } from './records';

const texts = {
  delete: { confirm: 'button.delete', done: 'groups.deleted', failed: 'groups.notDeleted' },
  leave: { confirm: 'button.leave', done: 'groups.left', failed: 'groups.notLeft' },
} as const;

/**
 * Deletes the user's own group, or leaves somebody else's. Asks first, and tells how it went. The
 * group's screen passes `onSure` to close itself. The list of groups doesn't; leaving a group from
 * there is not logged.
 */
export const endGroup =
  (group: ContactGroupRecord, onSure?: () => void): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const { id, name, user_id } = group;
    const isMine = user_id === getState().userReducer.data.id;
    const way = isMine ? 'delete' : 'leave';
    const { confirm, done, failed } = texts[way];
    const isSure = await ask({
      label: i18n.t(`groups.${way}.title`),
      messages: [{ message: i18n.t(`groups.${way}.message`, { name }) }],
      confirmText: i18n.t(confirm),
      cancelText: i18n.t('button.cancel'),
    });
    if (!isSure) return;
    onSure?.();
    const isDone =
      (await dispatch(isMine ? deleteContactGroup(id) : leaveContactGroup(id))) ||
      (await dispatch(isGone(getContactGroups(), id)));
    showOutcome(isDone, done, failed, name);
    const payload = JSON.stringify({ [onSure ? 'activeGroup' : 'data']: group });
    if (isMine) dispatch(logAction({ activityId: activity.groupDeleted, payload }));
    else if (onSure) dispatch(logAction({ activityId: activity.groupLeftOrSharing, payload }));
    dispatch(getContactGroups());
  };
