/*
 * Shows the notifications about planned hunts: an invitation to answer, a cancellation and a
 * change. All of them split the result of `teamNewsIn` into the fields they need themselves and
 * the rest, which describes the team. Only the invitation sends an answer to the backend; the
 * change leads on to the list of hunts.
 */
import { isGone } from '../../api/lostAnswers';
import { Button } from '../../components/Button';
import { getHuntInvites, huntAcceptInvite, huntDeclineInvite } from '../../hunts/actions';
import { useTranslation } from '../../resources/i18n';
import { useTimezoneServer } from '../../resources/timezones';
import { useAppDispatch } from '../../store/hooks';
import { goTo } from '../actions';
import { teamNewsIn } from '../contents';
import type { RowProps } from '../list/row';
import { PersonBox, TeamBox, useTeamDetails } from './Box';
import { Invitation } from './Invitation';
import { RowCard } from './RowCard';

/** The time of the notification, not of the hunt. */
const useTime = ({ data }: RowProps) => useTimezoneServer(data.timestamp, 'lll') ?? '';

/**
 * `title` must stand after the spread of the team's details: it replaces the bare team name with a
 * sentence, so a team 'North' shows as 'North' and the translated words for having invited the
 * user.
 */
export const NotificationPlannedHuntInvitation = (row: RowProps) => {
  const { t } = useTranslation();
  // Without an `inviteId` no answer can be sent, so the card has no choices and only leads to the
  // screen with the invites. `useTeamDetails` and `useTime` are hooks, though called within the
  // JSX below; they must not move behind a condition, as React needs the same hooks on every
  // render.
  const { inviteId, ...team } = teamNewsIn(row.data);
  return (
    <Invitation
      {...useTeamDetails(team)}
      row={row}
      subject="notification.plannedHunt.gotInvitation"
      title={`${team.teamName ?? ''} ${t('notification.plannedHunt.invitedYou')}`}
      subTitle={useTime(row)}
      choices={
        inviteId
          ? {
              no: { send: huntDeclineInvite(inviteId), action: 'Hunt invitation declined' },
              yes: { send: huntAcceptInvite(inviteId), action: 'Hunt invitation accepted' },
              isSettled: isGone(getHuntInvites(), inviteId),
            }
          : undefined
      }
      more={{ screen: 'HuntInvites', action: 'To hunt invites' }}
    />
  );
};

export const NotificationPlannedHuntCancelled = (row: RowProps) => {
  const { t } = useTranslation();
  // The status only chooses the heading: 'canceled_by_cron' has its own, and any other status,
  // even a missing one, gets the usual one. The sentence in the team card is the same for both.
  const { status, ...team } = teamNewsIn(row.data);
  const isAutomatic = status === 'canceled_by_cron';
  return (
    <RowCard
      row={row}
      title={t(
        isAutomatic
          ? 'notification.plannedHunt.canceledByCron'
          : 'notification.plannedHunt.gotCanceled',
      )}
    >
      <TeamBox
        team={team}
        title={`${team.teamName ?? ''} ${t('notification.plannedHunt.cancelled')}`}
        subTitle={useTime(row)}
      />
    </RowCard>
  );
};

/** Somebody has joined or left a planned hunt, or it takes place at another time. */
export const NotificationPlannedHuntUpdate = (row: RowProps) => {
  const { data, onDismiss } = row;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // `user` is only for the picture of the person; what has happened is told by the notification's
  // body, which stands beside it.
  const { user, ...team } = teamNewsIn(data);
  // Going on to the hunts also dismisses the notification, through the same `onDismiss` as the
  // button of the card. In the invitation, the button that shows more leaves the notification in
  // the list.
  const showMore = () => {
    onDismiss(data);
    dispatch(goTo('HuntsScreen', 'To hunts'));
  };
  return (
    <RowCard row={row} title={data.title}>
      <PersonBox user={user} did={data.body} />
      <TeamBox label={t('details')} team={team} subTitle={useTime(row)} />
      <Button withShadow onPress={showMore}>
        {t('button.showMore')}
      </Button>
    </RowCard>
  );
};
