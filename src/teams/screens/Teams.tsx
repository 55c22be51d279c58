/*
 * Lists the user's teams from the store and leads to creating a new one. Teams are reread at a
 * long interval and by the list's own reload, and hunts are requested without an interval.
 * Invitations received are shown in the header.
 */
import { useNavigation } from '@react-navigation/native';
import { leaveDrawing } from '../../annotations/areas/outline';
import { editingGeoFence$ } from '../../annotations/selectors';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { GroupList } from '../../components/GroupList';
import { useFresh } from '../../components/useFresh';
import { getHunts } from '../../hunts/actions';
import { useRedrawMarkers } from '../../map/useRedrawMarkers';
import { useTranslation } from '../../resources/i18n';
import { INTERVALS } from '../../resources/intervals';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getTeams } from '../actions';
import { HuntTeam } from '../components/HuntTeam';
import { TeamInvites } from '../components/TeamInvites';
import { userTeams$ } from '../selectors';
import { setTeamMembersUpdater } from '../setters';

const Teams = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const teams = useAppSelector(userTeams$);
  const invites = useAppSelector(state => state.teamReducer.invites);
  // Reduced to a boolean, so that the screen redraws when a ground starts or stops waiting for the
  // form, not at every change while it is drawn.
  const isFormWaiting = useAppSelector(state =>
    Boolean(editingGeoFence$(state).createTeamGeofence),
  );
  useRedrawMarkers();
  useFresh(() => dispatch(getTeams()), INTERVALS.long);
  useFresh(() => dispatch(getHunts()));

  // The updater makes hooks that watch it load members again as well. The promise of the teams is
  // returned so that the list can follow the loading.
  const reload = () => {
    dispatch(setTeamMembersUpdater());
    return dispatch(getTeams());
  };
  const create = () => {
    // Opens the waiting form again when its hunting ground is still being drawn on the map.
    if (isFormWaiting) dispatch(leaveDrawing());
    else navigate('TeamCreate');
    // Logged in both cases, whether a new form opens or the waiting one returns.
    dispatch(logAction({ activityId: activity.createTeamPressed }));
  };

  return (
    <GroupList
      title={t('teams.title')}
      active="Teams"
      renderRight={<TeamInvites invites={invites} />}
      data={teams}
      renderRow={team => <HuntTeam team={team} />}
      read="getTeams"
      load={reload}
      createLabel={t('button.createNewTeam')}
      onCreate={create}
    />
  );
};

export default Teams;
