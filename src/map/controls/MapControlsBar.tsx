/*
 * Lays out the column of buttons at the right edge of the map and decides from the store which of
 * them are present. Each group sits in an Only with a condition on what the user is doing:
 * drawing, placing a tag or looking at the past. useColumn gives the column its place and gaps,
 * which the zoom panel at the foot shares. Whether the filter is open is local state here, handed
 * down to its button and offered to other code through FilterManager.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { Only } from '../../components/Only';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import type { MapCamera } from '../camera/createMapCamera';
import { DogDropdown } from '../dogs/DogDropdown';
import { MapFilter } from '../filter/MapFilter';
import { FilterManager } from '../managers';
import { isDrawing, isInThePast, isPlacingTag } from '../occupation';
import type { OwnPositionControls } from '../position/useOwnPosition';
import { mapFilterValues } from '../records';
import { closeOnMap } from '../surfaces';
import { pressMapSettings } from './actions';
import { ControlButton } from './ControlButton';
import { EDGE, useColumn } from './column';
import { MapZoomPanel } from './MapZoomPanel';
import { NotificationBell } from './NotificationBell';
import { OutlineButtons } from './OutlineButtons';
import { RefreshButton } from './RefreshButton';

/**
 * The two conditions overlap but differ: looking at the past still counts as isLooking, and
 * drawing still counts as isLive. The refresh button asks for both, so it goes in either case,
 * while the bell stays during drawing.
 */
const isLooking = (state: RootState) => !isDrawing(state) && !isPlacingTag(state);
const isLive = (state: RootState) => !isInThePast(state) && !isPlacingTag(state);

/**
 * The spinner of this button follows checkingLocation, so it takes no second press while the
 * position is still being sought.
 */
const CentreButton = ({ checkingLocation, handleCenterPress }: OwnPositionControls) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const press = () => {
    dispatch(closeOnMap('centreMenu'));
    handleCenterPress();
    dispatch(logAction({ activityId: activity.centredOnMe }));
  };
  return (
    <ControlButton
      label={t('button.myPosition')}
      icon="crosshairs-gps"
      isBusy={checkingLocation}
      onPress={press}
    />
  );
};

/**
 * Layers whose absence from mapFilters counts as hiding something. Other layers may be switched
 * off without lighting the filter button.
 */
const neededLayers = [
  mapFilterValues.team,
  mapFilterValues.dogGeofences,
  mapFilterValues.huntingGrounds,
  mapFilterValues.forbiddenAreas,
  mapFilterValues.subAreas,
];

/** Whether the filter hides anything. */
const isFilterActive = ({ mapReducer }: RootState) =>
  neededLayers.some(layer => !mapReducer.mapFilters.includes(layer)) ||
  mapReducer.disabledDogFilters.length > 0 ||
  mapReducer.disabledTagFilters.length > 0;

type FilterButtonProps = { isOpen: boolean; onToggle: () => void };

const FilterButton = ({ isOpen, onToggle }: FilterButtonProps) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // Lit for two reasons: the panel is open, or it is closed but something is still hidden, which
  // reminds the user why the map shows less.
  const isLit = useAppSelector(isFilterActive) || isOpen;
  const press = () => {
    // Other surfaces are closed first so that the filter doesn't open over them. The filter itself
    // is missing from the names because onToggle changes it next.
    dispatch(closeOnMap('notifications', 'centreMenu', 'dogDropdown', 'dogList', 'mapSettings'));
    onToggle();
    dispatch(logAction({ activityId: activity.mapFilterPressed }));
  };
  return (
    <ControlButton
      label={t('button.filter')}
      icon={isOpen ? 'close' : 'filter'}
      isLit={isLit}
      isExpanded={isOpen}
      onPress={press}
    />
  );
};

const MapSettingsButton = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(state => state.mapReducer.isMapSettingsPanelOpen);
  return (
    <ControlButton
      label={t('mapSettings.title')}
      icon={isOpen ? 'close' : 'map'}
      isLit={isOpen}
      isExpanded={isOpen}
      onPress={() => dispatch(pressMapSettings())}
    />
  );
};

type Props = { camera: MapCamera; position: OwnPositionControls };

/** The column of buttons beside the map. */
export const MapControlsBar = ({ camera, position }: Props) => {
  // After isTooShort and gap are taken out, place holds just top and bottom, so it can go straight
  // into the style.
  const { isTooShort, gap, ...place } = useColumn();
  const [isFilterOpen, setIsFilterOpen] = useState(false);
  const closeFilter = useCallback(() => setIsFilterOpen(false), []);
  // The open state lives in this component, so code elsewhere can reach it only through this
  // callback. useCallback keeps closeFilter the same, and the effect therefore doesn't run again
  // on each render.
  useEffect(() => {
    FilterManager.closeFilter = closeFilter;
  }, [closeFilter]);
  // The filter panel is a sibling of the column, not a child, so it is not bound by the column's
  // edges, alignment and gaps.
  return (
    <>
      <View style={[styles.column, place, { gap }]}>
        <Only when={isLive}>
          <NotificationBell />
        </Only>
        <Only when={state => isLive(state) && isLooking(state)}>
          <RefreshButton requestLocation={position.onRefresh} />
        </Only>
        <Only when={isDrawing}>
          <OutlineButtons />
        </Only>
        <Only when={isLooking}>
          <FilterButton isOpen={isFilterOpen} onToggle={() => setIsFilterOpen(!isFilterOpen)} />
          <CentreButton {...position} />
          <DogDropdown />
        </Only>
        <View style={[styles.foot, { gap }]}>
          <Only when={isLooking}>
            <MapSettingsButton />
          </Only>
          <MapZoomPanel {...{ camera, gap, isTooShort }} />
        </View>
      </View>
      {isFilterOpen && <MapFilter onClose={closeFilter} />}
    </>
  );
};

/**
 * The automatic top margin pushes the foot to the column's lower end, whatever buttons stand above
 * it. With box-none on both views, touches between the buttons reach the map.
 */
const styles = StyleSheet.create({
  column: { position: 'absolute', right: EDGE, alignItems: 'flex-end', pointerEvents: 'box-none' },
  foot: { marginTop: 'auto', alignItems: 'flex-end', pointerEvents: 'box-none' },
});
