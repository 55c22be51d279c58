/*
 * Shows one team: its picture, name and ground, then its members and the people invited, then the
 * buttons to invite, leave or delete. The record comes from the store's list or else from the
 * route, and is handed down whole, so a reread list redraws the screen. Changes of picture and
 * name go through one wrapper that rereads the teams on success. Members live in a hook's local
 * state and pending ones in the store, yet both are reread on the same interval and updater. While
 * open, the screen marks its team as current in the store and clears that mark on leaving.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { userData$ } from '../../account/selectors';
import { NoAnswer } from '../../components/EmptyList';
import { AddPeopleButton } from '../../components/form/AddPeopleButton';
import { EndButton } from '../../components/form/BigButton';
import { SavedName } from '../../components/form/SavedName';
import { SectionedList } from '../../components/List';
import { OwnGroupPicture } from '../../components/photos/OwnGroupPicture';
import { QrCodeButton } from '../../components/QrCodeButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { SectionTitle } from '../../components/SectionTitle';
import { showFailure } from '../../components/toast';
import { useFresh } from '../../components/useFresh';
import { useWayOutOfUnlisted } from '../../components/useWayOut';
import { writePayload } from '../../contacts/qrPayload';
import { useRedrawMarkers } from '../../map/useRedrawMarkers';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { INTERVALS } from '../../resources/intervals';
import { useParams } from '../../resources/navigation';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import {
  deleteTeamPhoto,
  getPendingMembers,
  getTeams,
  renameTeam,
  uploadTeamPhoto,
} from '../actions';
import { HuntTeamMember } from '../components/HuntTeamMember';
import { endTeam } from '../endTeam';
import { TeamGround } from '../ground/TeamGround';
import type { TeamMemberRecord, TeamRecord } from '../records';
import { userTeams$ } from '../selectors';
import { setCurrentTeam, setPendingMembers } from '../setters';
import { useTeamMembers } from '../useTeamMembers';

/** Sends a change of the team and then reads the teams again, so that all lists show it. */
const change =
  (sent: Step<Promise<boolean>>): Step<Promise<boolean>> =>
  async dispatch => {
    const isDone = await dispatch(sent);
    // The reread isn't awaited, so the caller learns the outcome of its change without waiting for
    // the lists. After a failure nothing is reread, since the store still holds what was there
    // before.
    if (isDone) dispatch(getTeams());
    return isDone;
  };

/**
 * Adds a message to what `change` does, as the new name would otherwise just fail to appear. The
 * boolean is passed on, so that the name field learns the outcome too.
 */
const rename =
  (teamId: number, name: string): Step<Promise<boolean>> =>
  async dispatch => {
    const isDone = await dispatch(change(renameTeam(teamId, name)));
    if (!isDone) {
      const options = { title: 'teamManage.message.error', lasts: 2500 } as const;
      showFailure('teamManage.message.teamNameChangedFalse', options);
    }
    return isDone;
  };

type Props = { team: TeamRecord; isMine: boolean };

const Head = ({ team, isMine }: Props) => {
  const { id, name, photo } = team;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  return (
    <View style={styles.part}>
      <OwnGroupPicture
        kind="team"
        photo={photo}
        name={name}
        isMine={isMine}
        upload={next => dispatch(change(uploadTeamPhoto(id, next)))}
        remove={() => dispatch(change(deleteTeamPhoto(id)))}
      />
      <SavedName
        label={t('teamManage.input.name')}
        name={name}
        isMine={isMine}
        rename={next => dispatch(rename(id, next))}
      />
      <TeamGround team={team} isLeader={isMine} />
    </View>
  );
};

type People = Record<'members' | 'pending', TeamMemberRecord[]>;

/**
 * Ends the team through one button for both roles: the owner reads "delete", everybody else
 * "leave". `endTeam` gets `close` as a callback, so it decides when the screen is left. The invite
 * button hands over members and pending people alike, so the next screen knows who is already in
 * or asked.
 */
const TeamButtons = ({ team, isMine, people }: Props & { people: People }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const invite = () =>
    navigation.navigate('ParticipantsScreen', {
      linkScreen: 'Team',
      teamId: team.id,
      teamUsers: people,
    });
  // Leads to the list of teams, even if the user came here from another screen.
  const close = () => navigation.dispatch(StackActions.popTo('Teams'));
  return (
    <View style={styles.part}>
      {isMine && <AddPeopleButton onPress={invite}>{t('button.inviteHunters')}</AddPeopleButton>}
      <EndButton onPress={() => dispatch(endTeam(team, close))}>
        {t(isMine ? 'delete' : 'button.leaveTeam')}
      </EndButton>
    </View>
  );
};

/**
 * Names the open team in the store, so that answers about its invitations can be told from those
 * about other teams.
 */
const useCurrentTeam = (team: TeamRecord) => {
  const dispatch = useAppDispatch();
  // Runs again whenever the record changes, for example after a rename has brought a new one from
  // the list, so the store doesn't keep an outdated copy.
  useEffect(() => {
    dispatch(setCurrentTeam(team));
  }, [dispatch, team]);
  // Kept apart from the effect above because its cleanup must wait for unmounting. In one effect
  // with `team` as a dependency, each new record would first clear the current team and empty the
  // pending members while the screen is still open.
  useEffect(
    () => () => {
      dispatch(setCurrentTeam(null));
      dispatch(setPendingMembers([]));
    },
    [dispatch],
  );
};

const OpenTeam = ({ team }: { team: TeamRecord }) => {
  const { id, name, user_id } = team;
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  // Ownership is decided here once, by comparing the user's id with the team's `user_id`, and
  // passed down as `isMine`. It governs editing, inviting, the QR code and the wording of the last
  // button.
  const isMine = useAppSelector(userData$).id === user_id;
  const pending = useAppSelector(state => state.teamReducer.pendingMembers);
  const updater = useAppSelector(state => state.teamReducer.teamMembersUpdater);
  useCurrentTeam(team);
  // Asks the store's list and not `team`, because `team` may be the route's copy, which would
  // still be there after the team has gone from the list.
  const isListed = useAppSelector(state => userTeams$(state).some(listed => listed.id === id));
  useWayOutOfUnlisted(isListed, 'manageHunters.error.404');
  useRedrawMarkers();

  const { members, load } = useTeamMembers(id, INTERVALS.medium);
  const loadPending = () => dispatch(getPendingMembers(id));
  // Uses the same interval and updater as `useTeamMembers`, so a new updater value refreshes both
  // sections and not just the members.
  useFresh(loadPending, INTERVALS.medium, updater);

  const showCode = () =>
    navigate('QrCodeScreen', {
      title: t('qrCodes.team.title', { team: name }),
      text: t('qrCodes.description'),
      value: writePayload('team', id),
    });
  // The array is copied before it is reversed, because `reverse` works in place and would change
  // the hook's state: [a, b, c] would show as c, b, a and flip back on the next render. Pending
  // people keep the order of the store.
  const sections = [
    { title: t('team.section.members'), isPending: false, data: [...(members ?? [])].reverse() },
    { title: t('team.section.invited'), isPending: true, data: pending },
  ];

  // Empty sections are dropped, so no heading stands without rows. `members` steers the rest:
  // undefined shows the spinner in place of the buttons, null offers `NoAnswer` but still the
  // buttons, and an array, even an empty one, shows the buttons alone.
  return (
    <ScreenFrame bgFill title="" renderRight={isMine && <QrCodeButton onPress={showCode} />}>
      <SectionedList
        sections={sections.filter(({ data }) => data.length > 0)}
        contentContainerStyle={styles.list}
        load={() => Promise.all([load(), loadPending()])}
        renderSectionHeader={({ section }) => (
          <SectionTitle style={styles.title}>{section.title}</SectionTitle>
        )}
        renderItem={({ item, section: { isPending } }) => (
          <HuntTeamMember team={team} data={item} isPending={isPending} />
        )}
        ListHeaderComponent={<Head team={team} isMine={isMine} />}
        ListEmptyComponent={members === null ? <NoAnswer /> : undefined}
        ListFooterComponent={
          members === undefined ? (
            <ActivityIndicator size="large" color={colors.yelow} />
          ) : (
            <TeamButtons team={team} isMine={isMine} people={{ members: members ?? [], pending }} />
          )
        }
      />
    </ScreenFrame>
  );
};

/**
 * The screen of one team. Takes its name and picture from the list of teams, which has the latest.
 */
const Team = () => {
  const { team: given } = useParams<'Team'>();
  const listed = useAppSelector(state => userTeams$(state).find(({ id }) => id === given?.id));
  // A team that was just joined can be opened before the list contains it, so the record from the
  // route fills the gap.
  const team = listed ?? given;
  // The key remounts everything when another team is opened, so members loaded for the former team
  // can't appear under the new one. Without a listed or given team nothing is drawn.
  return team && <OpenTeam key={team.id} team={team} />;
};

const styles = StyleSheet.create({
  list: { padding: 20, gap: 8 },
  part: { gap: 12 },
  title: { marginTop: 4 },
});

export default Team;
