/*
 * Draws a past route from the store: one line through its points, a pin at either end, and
 * separate lines over the stretches with barking. A press on a pin dispatches the index of its
 * point in `coords`, so the pins and the line have to use the same array. The barking lines come
 * from another part of the state and are drawn by a component of their own, whether or not a route
 * is there.
 */
import { Marker, Polyline, useMarkerPicture } from '../../platform/map';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { pointClock } from '../../tracking/history/span';
import type { HistoryPoint } from '../../tracking/records';
import { rawHistoryData$ } from '../../tracking/selectors';
import { goToHistoryPoint } from '../../tracking/setters';
import { BARKING_COLOR, TRAIL_WIDTH } from './trailRules';

const PIN = { width: 35.1, height: 41.6 };

/** Puts the tip of the pin on the point. */
const placement = { anchor: { x: 0.5, y: 1 }, centerOffset: { x: 0.5, y: -17.55 } };

type PinProps = { picture: number; coordinate: HistoryPoint; onPress: () => void };

const HistoryMarker = ({ picture, coordinate, onPress }: PinProps) => {
  // `onLoad` is split off because it belongs on the picture inside, while the rest of what the
  // hook gives is spread over the marker itself.
  const { onLoad, ...view } = useMarkerPicture(String(picture));
  return (
    <Marker
      coordinate={coordinate}
      accessibilityLabel={pointClock(coordinate.time)}
      onPress={event => {
        // Without this the same press would also bubble on to handlers outside the marker.
        event.stopPropagation();
        onPress();
      }}
      {...placement}
      {...view}
    >
      <Picture source={picture} style={PIN} onLoad={onLoad} />
    </Marker>
  );
};

/** The past route with a pin at either end. */
export const HistroryTrails = () => {
  const dispatch = useAppDispatch();
  const [route] = useAppSelector(rawHistoryData$);
  const widths = useAppSelector(state => state.settingsReducer.trailsHeight);
  // An empty route stops here as well, so `coords[0]` and `coords[last]` below exist. The hooks
  // stand above this return because they have to run on every render.
  if (!route?.coords.length) return null;
  const { coords, barkingTime } = route;
  // Only an explicit `false` selects the user's width. A missing `barkingTime` counts as a
  // device's route.
  const kind = barkingTime === false ? 'user' : 'device';
  // A route of one point gives 0, so both pins lie on that point and lead to it.
  const last = coords.length - 1;
  return (
    <>
      <Polyline
        coordinates={coords}
        strokeColor={colors.yelow}
        strokeWidth={widths[kind] ?? TRAIL_WIDTH[kind]}
      />
      <HistoryMarker
        picture={pictures.MarkerPinHistoryStart}
        coordinate={coords[0]}
        onPress={() => dispatch(goToHistoryPoint(0))}
      />
      <HistoryMarker
        picture={pictures.MarkerPinHistoryFinish}
        coordinate={coords[last]}
        onPress={() => dispatch(goToHistoryPoint(last))}
      />
    </>
  );
};

/** The stretches of the past route on which the dog barked. */
export const HistoryBarkingTrails = () => {
  const trails = useAppSelector(state => state.hunterInfoReducer.historyBarkingTrails);
  const width = useAppSelector(state => state.settingsReducer.trailsHeight.device);
  // The high `zIndex` lifts these lines over the route, which sets none.
  return trails.map((trail, place) => (
    <Polyline
      // biome-ignore lint/suspicious/noArrayIndexKey: a stretch has no other name than its place
      key={place}
      coordinates={trail}
      strokeColor={BARKING_COLOR}
      strokeWidth={width ?? TRAIL_WIDTH.device}
      zIndex={10001}
    />
  ));
};
