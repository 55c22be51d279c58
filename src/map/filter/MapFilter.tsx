import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getDevicesCombined } from '../../devices/getDevicesCombined';
import { leavePanel } from '../../devices/panel/leavePanel';
import { colors } from '../../resources/colors';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import type { SymbolProps } from '../../resources/images/symbol';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { DROP_LIST_WIDTH, DropRow } from '../centreMenu/DropList';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../constants';
import { CONTROL_SIZE, EDGE } from '../controls/column';
import { listHeight } from '../listHeight';
import { mapLift } from '../MapSheet';
import { mapFilterValues } from '../records';
import { disabledDogFilters$, disabledVehiclesFilters$, mapFilters$ } from '../selectors';
import { useBackToClose } from '../useBackToClose';
import { toggleLayer } from './actions';
import { MapDogsFilter, MapHuntingGroundFilter, MapTagsFilter, MapVehiclesFilter } from './filters';

type LayerProps = { layer: string; icon: (props: SymbolProps) => ReactNode; text: TextKey };

const Layer = ({ layer, icon, text }: LayerProps) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isOn = useAppSelector(mapFilters$).includes(layer);
  return (
    <DropRow
      item={{ icon: { name: icon, color: isOn ? colors.yelow : colors.grey }, text: t(text) }}
      accessibilityRole="checkbox"
      aria-checked={isOn}
      onPress={() => dispatch(toggleLayer(layer))}
    />
  );
};

/**
 * A changed filter fetches the trails of what is shown now, and closes the panel of a hunter who is
 * hidden.
 */
const useFilterEffects = () => {
  const dispatch = useAppDispatch();
  const layers = useAppSelector(mapFilters$);
  const dogs = useAppSelector(disabledDogFilters$);
  const vehicles = useAppSelector(disabledVehiclesFilters$);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change is an occasion
  useEffect(() => {
    dispatch(getDevicesCombined());
  }, [dispatch, layers, dogs, vehicles]);
  useEffect(() => {
    if (!layers.includes(mapFilterValues.team)) dispatch(leavePanel());
  }, [dispatch, layers]);
};

/** Points from the top of the map to the filter button. */
const BUTTON_TOP = 165;
/** Points that the column of buttons takes at the right edge, with the room around it. */
const COLUMN_WIDTH = EDGE + CONTROL_SIZE + 10;

/** The menu's lines while every group is folded. */
const lines = { count: 7, height: 52, gap: 10 };

/** Points. When a raised sheet leaves the menu less height, the menu begins further up. */
const MIN_HEIGHT = 165;

/** Places the menu between the filter button and the tabs, or the sheet that lies on the map. */
const useMenuPlace = () => {
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  return useAnimatedStyle(() => {
    const covered = Math.max(bottom + 2 * NAVIGATION_BOTTOM_TABS_HEIGHT, 2 * mapLift.get() + 10);
    const end = height - covered;
    const start = Math.max(top + EDGE, Math.min(top + BUTTON_TOP, end - MIN_HEIGHT));
    return { top: start, maxHeight: listHeight(end - start, lines) };
  });
};

/** The menu in which the user chooses what the map shows. */
export const MapFilter = ({ onClose }: { onClose: () => void }) => {
  const { width } = useWindowDimensions();
  const place = useMenuPlace();
  useFilterEffects();
  useBackToClose(onClose);
  const right = Math.max(COLUMN_WIDTH, (width - DROP_LIST_WIDTH) / 2);
  return (
    <Animated.View style={[styles.menu, { right }, place]}>
      <ScrollView contentContainerStyle={styles.content}>
        <Layer layer={mapFilterValues.team} icon={images.Group} text="mapFilter.team" />
        <MapDogsFilter />
        <MapVehiclesFilter />
        <MapTagsFilter />
        <MapHuntingGroundFilter />
        <Layer
          layer={mapFilterValues.dogGeofences}
          icon={images.GeofenceWhite}
          text="mapFilter.dogGeofences"
        />
        <Layer layer={mapFilterValues.properties} icon={images.Trees} text="mapFilter.properties" />
      </ScrollView>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    width: DROP_LIST_WIDTH,
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: colors['light-grey2'],
  },
  content: { padding: 10, paddingBottom: 0 },
});
