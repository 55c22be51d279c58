/*
 * Shows a pill at the top of the map with the active team's picture and name, or a fainter text
 * when no team is active. It also does background work for the map: on mount it asks for the
 * user's own and shared teams, it leaves a team that the store reports as lost, and it repeats
 * failed requests for areas and tags. A press goes through a thunk that opens the team surface and
 * logs the action. The work hangs on this component being mounted, not on the pill being visible.
 */
import { useEffect } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getGeofences, getPois, hasGroundsReply } from '../../annotations/actions';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { refreshAll } from '../../api/refreshAll';
import { Text } from '../../components/Text';
import { useReadAgain } from '../../components/useReadAgain';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { getSharedTeams, getTeams, leaveLostTeam } from '../../teams/actions';
import { TeamPicture } from '../../teams/components/TeamPicture';
import { showLateGround } from '../../teams/panel/chooseOnMap';
import { activeTeam$, allTeams$, isTeamLost } from '../../teams/selectors';
import { isPlacingTag } from '../occupation';
import { openOnMap } from '../surfaces';

const press = (): Step => dispatch => {
  dispatch(openOnMap('team'));
  dispatch(logAction({ activityId: activity.activeTeamPressed }));
};

/** Names the team whose ground, tags and hunt the map shows. */
export const ActiveTeamIndicator = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const team = useAppSelector(activeTeam$);
  const isLost = useAppSelector(isTeamLost);
  const isForTag = useAppSelector(isPlacingTag);
  // Hidden while the user has no teams at all, and while the team panel itself is open.
  const isShown = useAppSelector(
    state => allTeams$(state).length > 0 && !state.teamReducer.teamPanelVisible,
  );
  useEffect(() => {
    dispatch(refreshAll([getTeams(), getSharedTeams()]));
  }, [dispatch]);
  // Runs again when isLost changes, so a team lost later in the session is left as well.
  useEffect(() => {
    if (isLost) dispatch(leaveLostTeam());
  }, [dispatch, isLost]);
  // Failed requests are repeated: without areas and tags the map would look as if there were none.
  useReadAgain('getGeofences', () => dispatch(getGeofences()));
  useReadAgain('getPois', () => dispatch(getPois()));
  // Acts on the change to true, not on each render, so the late ground is not shown again while
  // the reply stays in the store.
  useOnChange(useAppSelector(hasGroundsReply), hasCome => {
    if (hasCome) dispatch(showLateGround());
  });

  // This return must stay below the hooks: React needs the same hooks on every render, and the
  // effects above have to run while the pill is hidden.
  if (!isShown) return null;
  return (
    <View style={[styles.band, { top: top + 15 }]}>
      <TouchableOpacity
        accessibilityRole="button"
        disabled={isForTag}
        style={[styles.pill, !team && styles.faint]}
        onPress={() => dispatch(press())}
      >
        {team && <TeamPicture photo={team.photo} size={40} />}
        <Text numberOfLines={2} adjustsFontSizeToFit style={styles.name}>
          {team ? team.name : t('teams.noTeam')}
        </Text>
      </TouchableOpacity>
    </View>
  );
};

/**
 * The band spans the whole width to centre the pill, and box-none lets touches beside the pill
 * through to the map.
 */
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
    gap: 4,
    paddingHorizontal: 5,
    borderRadius: 25,
    backgroundColor: colors.drawerOverlay,
  },
  faint: { opacity: 0.75 },
  name: {
    flex: 1,
    textAlign: 'center',
    fontFamily: 'Roboto-Medium',
    fontSize: 16,
    color: colors.white,
  },
});
