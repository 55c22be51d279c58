import { useBottomSheet } from '@gorhom/bottom-sheet';
import { type Ref, useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getHunts } from '../../hunts/actions';
import { MapSheet } from '../../map/MapSheet';
import type { PanelHandle } from '../../map/managers';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { refreshAll } from '../../tracking/refreshAll';
import { getSharedTeams, getTeams } from '../actions';
import { allTeams$ } from '../selectors';
import { setTeamPanelVisible } from '../setters';
import { ActiveTeam } from './ActiveTeam';
import { chooseOnMap, showActiveGround } from './chooseOnMap';
import { TeamList } from './TeamList';

/** Points: the active team alone; a row of the list; what stands above and between the rows. */
const LOW = 150;
const ROW = 78;
const REST = 238;
const NO_TEAM_ROW = 70;

/** The sheet opens as high as the teams need, if there is room. */
const useStops = () => {
  const { height } = useWindowDimensions();
  const count = useAppSelector(state => allTeams$(state).length);
  const hasTeam = useAppSelector(state => state.teamReducer.activeTeam !== null);
  const top = Math.max(200, height * 0.66);
  const needed = hasTeam ? (count - 1) * ROW + REST + NO_TEAM_ROW : count * ROW + REST;
  // No two stops may be at one height.
  return [LOW, Math.min(count > 0 ? needed : 400, top - 1), top];
};

const Content = () => {
  const dispatch = useAppDispatch();
  const { snapToIndex } = useBottomSheet();
  const choose = (teamId: number | null) => {
    snapToIndex(0);
    dispatch(chooseOnMap(teamId));
  };
  return (
    <View style={styles.content}>
      <ActiveTeam />
      <TeamList onChoose={choose} />
    </View>
  );
};

/** Chooses the team whose ground, tags and hunt the map shows. */
const TeamsPanel = ({ innerRef }: { innerRef?: Ref<PanelHandle> }) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(refreshAll([getTeams(), getSharedTeams(), getHunts(), showActiveGround()]));
  }, [dispatch]);
  return (
    <MapSheet
      innerRef={innerRef}
      stops={useStops()}
      opensAt={1}
      isPulledByHandle
      onClose={() => dispatch(setTeamPanelVisible(false))}
    >
      <Content />
    </MapSheet>
  );
};

export default TeamsPanel;

const styles = StyleSheet.create({ content: { gap: 12, paddingHorizontal: 14, paddingTop: 4 } });
