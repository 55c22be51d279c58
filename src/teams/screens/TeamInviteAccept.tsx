/*
 * Lists the invitations that the user has received, each as a card to join or ignore. The
 * invitations come from the store and are reloaded at a long interval, while each card fetches the
 * names of its team's members itself. Joining accepts the invitation, makes the team the chosen
 * one and opens its screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { Verdict } from '../../api/backendOutcome';
import { isGone } from '../../api/lostAnswers';
import { storedPicture } from '../../api/storedPicture';
import { RequestCard } from '../../components/RequestCard';
import { RequestList } from '../../components/RequestList';
import { useTranslation } from '../../resources/i18n';
import { pictures } from '../../resources/images/pictures';
import { INTERVALS } from '../../resources/intervals';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { chooseTeam, getInvitingMembers, getTeamInvites, teamDeleteInvite } from '../actions';
import { acceptInvite } from '../invitations';
import type { TeamInviteRecord, TeamMemberRecord } from '../records';

type Props = { data: TeamInviteRecord; onJoin: () => Promise<Verdict> };

const HuntTeamInvation = ({ data, onJoin }: Props) => {
  const { id, team_id, team_name, photo, created } = data;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [members, setMembers] = useState<TeamMemberRecord[]>([]);
  // Fetched per card, as the invitation carries no member names. Until an answer comes, or if it
  // is falsy, the list stays empty and the subtitle shows its label without names.
  useEffect(() => {
    dispatch(getInvitingMembers(team_id)).then(answer => {
      if (answer) setMembers(answer);
    });
  }, [dispatch, team_id]);
  return (
    <RequestCard
      imageSource={storedPicture('team/photo', photo) ?? pictures.HuntingTeam}
      title={team_name}
      subTitle={`${t('members')}: ${members.map(({ name }) => name).join(', ')}`}
      created={created}
      no={{ label: t('button.ignore'), send: teamDeleteInvite(id) }}
      yes={{ label: t('button.join'), send: onJoin }}
      isSettled={isGone(getTeamInvites(), id)}
      failure="errorScreen.somethingWentWrong"
    />
  );
};

const TeamInviteAccept = () => {
  const { t } = useTranslation();
  const { navigate, isFocused } = useNavigation();
  const dispatch = useAppDispatch();

  // The new team record is needed for both steps that follow, so accepting is awaited first. The
  // team is chosen before its screen opens, and the record goes along as a parameter because the
  // list may not have it yet.
  const join = async (invite: TeamInviteRecord) => {
    const team = await dispatch(acceptInvite(invite));
    // A user who has gone on to another screen meanwhile stays there.
    if (team && isFocused()) {
      dispatch(chooseTeam(team.id));
      navigate('Team', { team });
    }
    // Turns a team into plain true and passes a falsy result on as it is, so the card can still
    // tell the different kinds of failure apart.
    return team && true;
  };

  return (
    <RequestList
      title={t('invitations.title')}
      data={useAppSelector(state => state.teamReducer.invites)}
      renderCard={invite => <HuntTeamInvation data={invite} onJoin={() => join(invite)} />}
      emptyText={t('invitations.invitationsEmpty')}
      read="getTeamInvites"
      load={() => dispatch(getTeamInvites())}
      every={INTERVALS.long}
    />
  );
};

export default TeamInviteAccept;
