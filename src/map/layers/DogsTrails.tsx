/*
 * Draws the trails of dogs and vehicles as lines on the map, with barking marked in one of two
 * ways. On iOS a trail carries a colour for its points; elsewhere it has one colour and
 * BarkingStretches lays separate lines over it. Nothing is drawn while the history panel is open.
 */
import {
  dogsTrailColors$,
  filteredDevicesTrails$,
  rawDogsTrailsDurations$,
  userVehiclesIds$,
} from '../../devices/selectors';
import { Polyline } from '../../platform/map';
import { platformName } from '../../platform/platformName';
import { useAppSelector } from '../../store/hooks';
import type { TrailsProps } from './records';
import { BARKING_COLOR, pointColors, shownBarking, TRAIL_COLOR, TRAIL_WIDTH } from './trailRules';

/** Apple's maps colour a line point by point; the others draw red lines over it. */
const hasPointColors = platformName() === 'ios';

/**
 * Takes the dogs' line width so that a stretch covers the trail beneath it, and its zIndex of 1000
 * puts it above the trails' 999.
 */
const BarkingStretches = ({ width }: { width: number }) => {
  const trails = useAppSelector(state => state.devicesReducer.barkingTrails);
  const lengths = useAppSelector(rawDogsTrailsDurations$);
  return shownBarking(trails, lengths).flatMap(({ device_id, positions }) =>
    positions.map((stretch, place) => (
      <Polyline
        // biome-ignore lint/suspicious/noArrayIndexKey: a stretch has no other name than its place
        key={`${device_id} ${place}`}
        coordinates={stretch}
        strokeColor={BARKING_COLOR}
        strokeWidth={width}
        zIndex={1000}
      />
    )),
  );
};

/** The ways of the dogs and vehicles, red where a dog barked. */
export const DogsTrails = ({ zoomKey }: TrailsProps) => {
  const isHistoryOpen = useAppSelector(state => state.hunterInfoReducer.historyPanelStatus);
  const barkingTrails = useAppSelector(state => state.devicesReducer.barkingTrails);
  const widths = useAppSelector(state => state.settingsReducer.trailsHeight);
  const trails = useAppSelector(filteredDevicesTrails$);
  const colors = useAppSelector(dogsTrailColors$);
  const vehicles = useAppSelector(userVehiclesIds$);
  // Stands after the selectors, because React needs the same hooks to run at each render.
  if (isHistoryOpen) return null;
  const dogWidth = widths.device ?? TRAIL_WIDTH.device;
  const vehicleWidth = widths.vehicle ?? TRAIL_WIDTH.vehicle;
  // The zoomKey is part of each trail's key, so a new value makes React mount the lines afresh
  // instead of updating them.
  return (
    <>
      {trails.map(trail => {
        const color = colors[trail.device_id] ?? TRAIL_COLOR;
        return (
          <Polyline
            key={`${trail.device_id} ${zoomKey}`}
            coordinates={trail.positions}
            strokeColor={color}
            strokeColors={hasPointColors ? pointColors(trail, barkingTrails, color) : undefined}
            strokeWidth={vehicles.includes(trail.device_id) ? vehicleWidth : dogWidth}
            zIndex={999}
          />
        );
      })}
      {!hasPointColors && <BarkingStretches width={dogWidth} />}
    </>
  );
};
