import { useEffect } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getGeofences, getPois } from '../../annotations/actions';
import { activity } from '../../api/activities';
import { AWS_S3 } from '../../api/config';
import { logAction } from '../../api/log';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { RootState, Step } from '../../store/types';
import { getSharedTeams, getTeams } from '../../teams/actions';
import type { TeamRecord } from '../../teams/records';
import { allTeams$ } from '../../teams/selectors';
import { setActiveTeam, setTeamPanelVisible } from '../../teams/setters';
import { refreshAll } from '../../tracking/refreshAll';
import { canOpen, closeOnMapExcept } from '../surfaces';

const activeTeam$ = (state: RootState) =>
  allTeams$(state).find(({ id }) => id === state.teamReducer.activeTeam);

/** The user has left the team, or it is no more. */
const isTeamLost = (state: RootState) =>
  state.teamReducer.activeTeam !== null && !activeTeam$(state);

const leaveTeam = (): Step => dispatch => {
  dispatch(setActiveTeam(null));
  dispatch(refreshAll([getGeofences(), getPois()]));
};

const press = (): Step => dispatch => {
  if (!canOpen('team')) return;
  dispatch(closeOnMapExcept('team'));
  dispatch(setTeamPanelVisible(true));
  dispatch(logAction({ activityId: activity.activeTeamPressed }));
};

const TeamPicture = ({ photo }: Pick<TeamRecord, 'photo'>) =>
  photo ? (
    <Picture source={{ uri: `${AWS_S3}uploads/team/photo/${photo}` }} style={styles.photo} />
  ) : (
    <Picture source={pictures.HuntingTeam} contentFit="contain" style={styles.drawing} />
  );

/** Names the team whose ground, tags and hunt the map shows. */
export const ActiveTeamIndicator = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const team = useAppSelector(activeTeam$);
  const isLost = useAppSelector(isTeamLost);
  const isPlacingTag = useAppSelector(state => state.tagReducer.isCreating);
  const isShown = useAppSelector(
    state => allTeams$(state).length > 0 && !state.teamReducer.teamPanelVisible,
  );
  useEffect(() => {
    dispatch(refreshAll([getTeams(), getSharedTeams()]));
  }, [dispatch]);
  useEffect(() => {
    if (isLost) dispatch(leaveTeam());
  }, [dispatch, isLost]);

  if (!isShown) return null;
  return (
    <View style={[styles.band, { top: top + 15 }]}>
      <TouchableOpacity
        accessibilityRole="button"
        disabled={isPlacingTag}
        style={[styles.pill, !team && styles.faint]}
        onPress={() => dispatch(press())}
      >
        {team && <TeamPicture photo={team.photo} />}
        <Text numberOfLines={2} adjustsFontSizeToFit style={styles.name}>
          {team ? team.name : t('teams.noTeam')}
        </Text>
      </TouchableOpacity>
    </View>
  );
};

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '56.5%',
    height: 50,
    paddingHorizontal: 5,
    borderRadius: 25,
    backgroundColor: colors.drawerOverlay,
  },
  faint: { opacity: 0.75 },
  photo: { width: 40, height: 40, borderRadius: 20 },
  drawing: { width: 50, height: 40 },
  name: {
    flex: 1,
    textAlign: 'center',
    fontFamily: 'Roboto-Medium',
    fontSize: 16,
    color: colors.white,
  },
});
