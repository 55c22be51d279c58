/*
 * Draws one line for each trail that the selector lets through, in its hunter's colour. Nothing is
 * drawn while the history panel is open, before trail lengths are chosen, or when the map filters
 * leave out the team.
 */
import { Polyline } from '../../platform/map';
import { useAppSelector } from '../../store/hooks';
import { isChosen } from '../../tracking/records';
import { filteredHuntersTrails$ } from '../../tracking/selectors';
import { mapFilterValues } from '../records';
import type { TrailsProps } from './records';
import { TRAIL_COLOR, TRAIL_WIDTH } from './trailRules';

/** The ways of the fellow hunters. */
export const HuntersTrails = ({ zoomKey }: TrailsProps) => {
  const isHistoryOpen = useAppSelector(state => state.hunterInfoReducer.historyPanelStatus);
  const areLengthsKnown = useAppSelector(state => isChosen(state.hunterInfoReducer.trailDurations));
  const colors = useAppSelector(state => state.hunterInfoReducer.trailColors);
  const isShown = useAppSelector(state =>
    state.mapReducer.mapFilters.includes(mapFilterValues.team),
  );
  const width = useAppSelector(state => state.settingsReducer.trailsHeight.hunter);
  const trails = useAppSelector(filteredHuntersTrails$);
  // All selectors have run by now: a return between them would change the order of hooks from one
  // render to the next.
  if (isHistoryOpen || !areLengthsKnown || !isShown) return null;
  // The key contains `zoomKey`, so a new value makes React discard each line and mount another.
  // While it stays the same, lines are merely updated.
  return trails.map(trail => (
    <Polyline
      key={`${trail.device_id} ${zoomKey}`}
      coordinates={trail.positions}
      strokeColor={colors[trail.user_id] ?? TRAIL_COLOR}
      strokeWidth={width ?? TRAIL_WIDTH.hunter}
    />
  ));
};
