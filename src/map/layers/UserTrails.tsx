/*
 * Draws the user's own trail as a single line. The selectors supply the trail, whose device id
 * goes into the key, and separately the points to draw. The line is absent while the history panel
 * is open or the user's trail is switched off.
 */
import { Polyline } from '../../platform/map';
import { useAppSelector } from '../../store/hooks';
import { isChosen } from '../../tracking/records';
import {
  filteredUserCoordinates$,
  filteredUserTrail$,
  trailDurations$,
} from '../../tracking/selectors';
import type { TrailsProps } from './records';
import { TRAIL_COLOR, TRAIL_WIDTH } from './trailRules';

/** The way that the user himself has come. */
export const UserTrails = ({ zoomKey }: TrailsProps) => {
  const isHistoryOpen = useAppSelector(state => state.hunterInfoReducer.historyPanelStatus);
  const colors = useAppSelector(state => state.hunterInfoReducer.trailColors);
  const lengths = useAppSelector(trailDurations$);
  const userId = useAppSelector(state => state.userReducer.data.id);
  const width = useAppSelector(state => state.settingsReducer.trailsHeight.user);
  const trail = useAppSelector(filteredUserTrail$);
  const points = useAppSelector(filteredUserCoordinates$);
  // Needs a known user and a length above 0. A user without an entry gives `undefined > 0`, which
  // is false, so the trail stays hidden.
  const isOn = userId !== undefined && isChosen(lengths) && lengths[userId] > 0;
  if (isHistoryOpen || !trail || !isOn) return null;
  // A new `zoomKey` changes the key, so React mounts a fresh line instead of updating the old one.
  return (
    <Polyline
      key={`${trail.device_id} ${zoomKey}`}
      coordinates={points}
      strokeColor={colors[userId] ?? TRAIL_COLOR}
      strokeWidth={width ?? TRAIL_WIDTH.user}
    />
  );
};
