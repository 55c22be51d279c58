/*
 * Lists the hunt invitations the user has received, each as a card to accept or decline. The list
 * reads them from the store and loads them again at the long interval. A card is given its two
 * answers as ready actions for its invitation's `id`, and `isSettled` is worked out from that `id`
 * and the same read that fills the list.
 */
import { isGone } from '../../api/lostAnswers';
import { storedPicture } from '../../api/storedPicture';
import { RequestCard } from '../../components/RequestCard';
import { RequestList } from '../../components/RequestList';
import { useTranslation } from '../../resources/i18n';
import { pictures } from '../../resources/images/pictures';
import { INTERVALS } from '../../resources/intervals';
import { useTimezoneUTC } from '../../resources/timezones';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { allTeams$ } from '../../teams/selectors';
import { getHuntInvites, huntAcceptInvite, huntDeclineInvite } from '../actions';
import type { HuntInviteRecord } from '../records';

const HuntInvite = ({ data: { id, name, start, team_id } }: { data: HuntInviteRecord }) => {
  const { t } = useTranslation();
  // Searching inside the selector redraws the card only when this one team changes, not whenever
  // the list does. An unknown team gives undefined, and the card falls back to the stock picture.
  const team = useAppSelector(state => allTeams$(state).find(one => one.id === team_id));
  return (
    <RequestCard
      imageSource={storedPicture('team/photo', team?.photo) ?? pictures.HuntingTeam}
      title={name}
      subTitle={useTimezoneUTC(start, 'lll') ?? ''}
      no={{ label: t('button.decline'), send: huntDeclineInvite(id) }}
      yes={{ label: t('button.accept'), send: huntAcceptInvite(id) }}
      isSettled={isGone(getHuntInvites(), id)}
      failure="errorScreen.somethingWentWrong"
    />
  );
};

const HuntInvites = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  return (
    <RequestList
      title={t('huntInvites.title')}
      data={useAppSelector(state => state.huntReducer.invites)}
      renderCard={invite => <HuntInvite data={invite} />}
      emptyText={t('huntInvites.haveNot')}
      read="getHuntInvites"
      load={() => dispatch(getHuntInvites())}
      every={INTERVALS.long}
    />
  );
};

export default HuntInvites;
