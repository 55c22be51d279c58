/*
 * Draws the row of one person in a team and works out what the viewer may do with it: show on the
 * map, chat or remove. An action the row must not offer is passed to `PersonRow` as undefined.
 * Removal is a thunk that asks for consent, sends the request that fits the kind of person, and
 * checks the matching list when that request did not succeed, before it reports the outcome.
 */
import { userData$ } from '../../account/selectors';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { isGone } from '../../api/lostAnswers';
import { getImageSource } from '../../components/avatars';
import { ask } from '../../components/ConfirmationModalNew';
import { PersonRow } from '../../components/PersonRow';
import { showOutcome } from '../../components/toast';
import { openChatWith } from '../../contacts/open';
import { showMember } from '../../map/showOnMap';
import { i18n } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import {
  getPendingMembers,
  getTeamMembers,
  teamDeleteEmailInvite,
  teamDeleteInvite,
  teamDeleteUser,
} from '../actions';
import type { TeamMemberRecord, TeamRecord } from '../records';
import { setTeamMembersUpdater } from '../setters';

/**
 * `isPending` decides how `data.id` is read: false makes it the user's own id, true the id of the
 * invitation.
 */
type Person = { data: TeamMemberRecord; isPending: boolean };

/**
 * Picks one of three requests. A member goes by user id and team id, while an invitation goes by
 * its own id alone, through the email variant if it has no `user_id`.
 */
const takeOut = ({ data: { id, user_id }, isPending }: Person, teamId: number) => {
  if (!isPending) return teamDeleteUser(id, teamId, true);
  return user_id ? teamDeleteInvite(id) : teamDeleteEmailInvite(id);
};

/** Sends a member away, or withdraws an invitation. Asks first and tells how it went. */
const remove =
  (person: Person, teamId: number): Step<Promise<void>> =>
  async dispatch => {
    const { id, name } = person.data;
    const what = person.isPending ? 'cancelInvite' : 'removeMember';
    const isSure = await ask({
      label: i18n.t(`team.${what}.title`),
      messages: [{ message: i18n.t(`team.${what}.message`, { name }) }],
      confirmText: i18n.t('button.remove'),
      cancelText: i18n.t('button.cancel'),
    });
    // A refusal ends here, before any request, message or log entry.
    if (!isSure) return;
    const list = person.isPending ? getPendingMembers(teamId) : getTeamMembers(teamId);
    // The list is read again only if the first request gave a falsy result. A removal whose answer
    // got lost thus still counts as done once the id is no longer listed.
    const isDone = (await dispatch(takeOut(person, teamId))) || (await dispatch(isGone(list, id)));
    showOutcome(isDone, `team.${what}.success`, `team.${what}.error`, name);
    dispatch(setTeamMembersUpdater());
    const payload = JSON.stringify({ teamId, userId: id });
    dispatch(logAction({ activityId: activity.teamMemberRemoved, payload }));
  };

/** Row of a member, or of somebody who was invited to the team. */
export const HuntTeamMember = ({ team, ...person }: Person & { team: TeamRecord }) => {
  const { data, isPending } = person;
  const dispatch = useAppDispatch();
  const { id: ownId } = useAppSelector(userData$);
  // An invitation has an `id` of its own, and a guest has no `user_id`.
  const userId = isPending ? data.user_id : data.id;
  // For somebody invited by email alone `userId` is undefined, so the comparison fails and the row
  // gets neither a map nor a chat action.
  const isLeader = userId === team.user_id;
  return (
    <PersonRow
      name={data.name}
      imageSource={getImageSource(data)}
      isLeader={isLeader}
      onPress={userId ? () => dispatch(showMember(userId)) : undefined}
      onChat={
        userId && userId !== ownId ? () => dispatch(openChatWith(userId, data.name)) : undefined
      }
      onRemove={
        ownId === team.user_id && !isLeader ? () => dispatch(remove(person, team.id)) : undefined
      }
    />
  );
};
