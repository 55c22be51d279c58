/*
 * Shows the notifications about teams: an invitation that can be accepted or declined, and news
 * with the person concerned and, if known, the team. Both get the team from `teamNewsIn`, the one
 * through the details hook and the other through the team card. Answering is left to `Invitation`,
 * which gets the steps to send ready-made.
 */
import { isGone } from '../../api/lostAnswers';
import { Button } from '../../components/Button';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import { getTeamInvites, teamAcceptInvite, teamDeleteInvite } from '../../teams/actions';
import { goTo } from '../actions';
import { teamNewsIn } from '../contents';
import type { RowProps } from '../list/row';
import { PersonBox, TeamBox, useTeamDetails } from './Box';
import { Invitation } from './Invitation';
import { RowCard } from './RowCard';

export const NotificationTeamInvitation = (row: RowProps) => {
  // No `title` is passed on, so the team's name from the details stays as the heading. A missing
  // `inviteId` leaves out the answers, but not the way to all team invitations.
  const { inviteId, ...team } = teamNewsIn(row.data);
  return (
    <Invitation
      {...useTeamDetails(team)}
      row={row}
      subject="notification.team.gotInvitation"
      choices={
        inviteId
          ? {
              no: { send: teamDeleteInvite(inviteId), action: 'Team invite declined' },
              yes: { send: teamAcceptInvite(inviteId), action: 'Team invite accepted' },
              isSettled: isGone(getTeamInvites(), inviteId),
            }
          : undefined
      }
      more={{ screen: 'TeamInviteAccept', action: 'To team invitations' }}
    />
  );
};

/** News of one of the user's teams, such as a new member. */
export const NotificationTeamUpdate = (row: RowProps) => {
  const { title, body } = row.data;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { user, ...team } = teamNewsIn(row.data);
  // Both may be missing. Without a name the heading falls back to the notification's own title.
  // Without a member list the team card and the button to the teams are left out, and only the
  // person is shown; an empty list is still a list and keeps both.
  const { teamName, teamMembers } = team;
  return (
    <RowCard row={row} title={teamName ? `${t('notification.team.update')} ${teamName}` : title}>
      <PersonBox user={user} did={body} />
      {teamMembers && (
        <>
          <TeamBox label={t('details')} team={team} />
          <Button onPress={() => dispatch(goTo('Teams', 'To teams'))}>
            {t('button.showMore')}
          </Button>
        </>
      )}
    </RowCard>
  );
};
