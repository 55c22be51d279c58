import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { type BottomSheetScrollViewMethods, useBottomSheet } from '@gorhom/bottom-sheet';
import { type PropsWithChildren, type Ref, useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { SheetPress } from '../../components/SheetPress';
import { getHunts, openHunt } from '../../hunts/actions';
import { teamHunt$ } from '../../hunts/selectors';
import { MapSheet, SheetScroll } from '../../map/MapSheet';
import type { PanelHandle } from '../../map/managers';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getSharedTeams, getTeams } from '../actions';
import { allTeams$ } from '../selectors';
import { setTeamPanelVisible } from '../setters';
import { ActiveTeamComponent } from './ActiveTeamComponent';
import { chooseOnMap, showActiveGround } from './chooseOnMap';
import { TeamHunt } from './TeamHunt';
import { TeamList } from './TeamList';

/**
 * Heights in points: of the active team alone, of a row in the list, and of all that stands above
 * and between the rows.
 */
const LOW = 150;
const ROW = 78;
const REST = 238;
const NO_TEAM_ROW = 70;

/** The heights at which the sheet stops. The middle one shows all teams, if there is room. */
const useStops = () => {
  const { height } = useWindowDimensions();
  const count = useAppSelector(state => allTeams$(state).length);
  const hasTeam = useAppSelector(state => state.teamReducer.activeTeam !== null);
  const top = Math.max(200, height * 0.66);
  const needed = hasTeam ? (count - 1) * ROW + REST + NO_TEAM_ROW : count * ROW + REST;
  // Two stops must not have the same height.
  return [LOW, Math.min(count > 0 ? needed : 400, top - 1), top];
};

type ChevronProps = { isBack: boolean; onPress: () => void };

const Chevron = ({ isBack, onPress }: ChevronProps) => {
  const { t } = useTranslation();
  return (
    <SheetPress
      accessibilityLabel={t(isBack ? 'button.back' : 'details')}
      style={styles.chevron}
      onPress={onPress}
    >
      <MaterialCommunityIcons
        name={isBack ? 'chevron-left' : 'chevron-right'}
        size={34}
        color={colors.brown}
      />
    </SheetPress>
  );
};

/** Slides its content in from one side. */
const SlideIn = ({ isBack, children }: PropsWithChildren<{ isBack: boolean }>) => {
  const { width } = useWindowDimensions();
  const from = { transform: [{ translateX: isBack ? -width : width }] };
  return (
    <Animated.View
      style={{
        animationName: [{ from }, { from: { opacity: 0 } }],
        animationDuration: [300, 600],
      }}
    >
      {children}
    </Animated.View>
  );
};

const Content = () => {
  const dispatch = useAppDispatch();
  const { snapToIndex } = useBottomSheet();
  const hunt = useAppSelector(teamHunt$);
  const scroll = useRef<BottomSheetScrollViewMethods>(null);
  const [wantsHunt, setWantsHunt] = useState(false);
  const isHuntOpen = wantsHunt && hunt !== undefined;
  const huntId = hunt?.id;
  useEffect(() => {
    if (huntId) dispatch(openHunt(huntId));
  }, [dispatch, huntId]);

  const choose = (teamId: number | null) => {
    setWantsHunt(false);
    scroll.current?.scrollTo({ y: 0, animated: false });
    snapToIndex(0);
    dispatch(chooseOnMap(teamId));
  };
  const turn = () => {
    snapToIndex(isHuntOpen ? 0 : 1);
    setWantsHunt(!isHuntOpen);
  };
  return (
    <View style={styles.panel}>
      <ActiveTeamComponent>
        {hunt && <Chevron isBack={isHuntOpen} onPress={turn} />}
      </ActiveTeamComponent>
      <SheetScroll key={String(isHuntOpen)} ref={scroll}>
        <SlideIn isBack={!isHuntOpen}>
          {isHuntOpen ? <TeamHunt hunt={hunt} /> : <TeamList onChoose={choose} />}
        </SlideIn>
      </SheetScroll>
    </View>
  );
};

/** Chooses the team whose ground, tags and hunt the map shows. */
const TeamsPanel = ({ innerRef }: { innerRef?: Ref<PanelHandle> }) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(getTeams());
    dispatch(getSharedTeams());
    dispatch(getHunts());
    dispatch(showActiveGround());
  }, [dispatch]);
  return (
    <MapSheet
      innerRef={innerRef}
      stops={useStops()}
      opensAt={1}
      isPulledByHandle
      hasOwnScroll
      onClose={() => dispatch(setTeamPanelVisible(false))}
    >
      <Content />
    </MapSheet>
  );
};

export default TeamsPanel;

const styles = StyleSheet.create({
  panel: { flex: 1, gap: 12, paddingHorizontal: 14, paddingTop: 4 },
  chevron: { width: 52, height: 64, alignItems: 'center', justifyContent: 'center' },
});
