import { activity } from '../api/activities';
import { logAction } from '../api/log';
import { isGone } from '../api/lostAnswers';
import { ask } from '../components/ConfirmationModalNew';
import { hideToast, showFailure, showOutcome } from '../components/toast';
import { cancelTeamHunts, getHunts } from '../hunts/actions';
import { i18n } from '../resources/i18n';
import type { Step } from '../store/types';
import { chooseTeam, getTeams, teamDelete, teamDeleteUser } from './actions';
import type { TeamRecord } from './records';

const deleteTeam =
  ({ id, name }: TeamRecord): Step<Promise<boolean>> =>
  async dispatch => {
    await dispatch(cancelTeamHunts(id));
    const isDone = (await dispatch(teamDelete(id))) || (await dispatch(isGone(getTeams(), id)));
    showOutcome(isDone, 'team.deleteTeam.success', 'team.deleteTeam.error', name);
    return isDone;
  };

/**
 * Leaves somebody else's team. Cancels only the user's own hunts: without his id the hunts of all
 * members would be cancelled.
 */
const leaveTeam =
  (teamId: number, userId: number): Step<Promise<boolean>> =>
  async dispatch => {
    await dispatch(cancelTeamHunts(teamId, userId));
    const isAccepted = await dispatch(teamDeleteUser(userId, teamId));
    // Fetches the teams in any case, so that the list no longer shows this one.
    const isDone = (await dispatch(isGone(getTeams(), teamId))) || isAccepted;
    if (!isDone) showFailure('errorScreen.somethingWentWrong');
    return isDone;
  };

/** Deletes the user's own team, or leaves somebody else's. Asks first; `onSure` closes the team's screen. */
export const endTeam =
  (team: TeamRecord, onSure?: () => void): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const userId = getState().userReducer.data.id;
    if (!userId) return;
    const isMine = team.user_id === userId;
    const way = isMine ? 'deleteTeam' : 'leaveTeam';
    const isSure = await ask({
      label: i18n.t(`team.${way}.title`),
      messages: [{ message: i18n.t(`team.${way}.message`) }],
      confirmText: i18n.t(isMine ? 'button.delete' : 'button.leave'),
      cancelText: i18n.t('button.cancel'),
    });
    if (!isSure) return;
    hideToast();
    onSure?.();
    const isDone = await dispatch(isMine ? deleteTeam(team) : leaveTeam(team.id, userId));
    if (isDone) dispatch(getHunts());
    if (isDone && getState().teamReducer.activeTeam === team.id) dispatch(chooseTeam(null));
    dispatch(
      logAction({
        activityId: isMine ? activity.teamDeleted : activity.teamLeft,
        payload: JSON.stringify({ teamId: team.id }),
      }),
    );
  };
