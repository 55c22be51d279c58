import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { Marker, Polyline, useMarkerPicture } from '../../platform/map';
import { platformName } from '../../platform/platformName';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { distance, type Point } from '../../resources/utils/geometry';
import { hexToRgba } from '../../resources/utils/numbers';
import { useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { buttonZoom } from '../camera/buttonZoom';
import { baseOf } from '../nationalMaps/overlay';
import type { MapType } from '../records';
import { rawCurrentPosition$ } from '../selectors';
import { calculateBearing, distanceText, getTargetCoordinates, textTurn } from './distances';
import { middle } from './middle';
import { Rings } from './Rings';

const isTopographic = (type: MapType) => type.startsWith('TOPOGRAPHIC');

const isDark = (type: MapType) =>
  baseOf(type) === 'hybrid' || (baseOf(type) === 'satellite' && !isTopographic(type));

/**
 * The ends of the line from the user to the map's middle, and how to draw it; null while nothing is
 * measured.
 */
const useMeasured = () => {
  const to = middle.useValue();
  const isZooming = buttonZoom.useValue();
  const { latitude, longitude } = useAppSelector(rawCurrentPosition$) ?? {};
  const mapType = useAppSelector(state => state.mapReducer.mapType);
  if (!to || isZooming || !latitude || !longitude) return null;
  // Apple's maps replace a line at each step of its fading, which makes the tiles below flicker.
  const isFading = platformName() !== 'ios' || !isTopographic(mapType);
  return {
    ...to,
    opacity: isFading ? to.opacity : 1,
    from: { latitude, longitude },
    contrast: isDark(mapType) ? colors.white : colors.black,
  };
};

type Look = { contrast: string; opacity: number; heading: number };

type LabelProps = Look & { place: Point; text: string; bearing: number; zIndex?: number };

/** The distance and the bearing on a line. The text runs along the line, never upside down. */
const Label = ({ place, text, bearing, heading, contrast, opacity, zIndex }: LabelProps) => {
  const degrees = `${Math.trunc(bearing)}˚`;
  const rotate = `${Math.round(textTurn(bearing, heading))}deg`;
  const { onLoad, ...picture } = useMarkerPicture(`${text} ${degrees} ${contrast} ${rotate}`);
  const ground = contrast === colors.white ? 'rgba(0,0,0,0.4)' : 'rgba(255,255,255,0.8)';
  return (
    <Marker coordinate={place} opacity={opacity} zIndex={zIndex} {...picture}>
      <View style={styles.label} onLayout={onLoad}>
        <View style={{ alignItems: 'center', transform: [{ rotate }] }}>
          <Text style={[styles.distance, { color: contrast, backgroundColor: ground }]}>
            {text}
          </Text>
          <Text style={[styles.bearing, { color: contrast }]}>{degrees}</Text>
        </View>
      </View>
    </Marker>
  );
};

type LineProps = Look & {
  from: Point;
  to: Point;
  /** Hides the line while the map moves; the label stays. */
  isMoving: boolean;
  order: { line: number; label?: number };
};

const Line = ({ from, to, isMoving, order, ...look }: LineProps) => {
  const { t } = useTranslation();
  const zoom = useAppSelector(state => state.mapReducer.zoom);
  const place = getTargetCoordinates(from, to, zoom);
  return (
    <>
      {!isMoving && (
        <Polyline
          coordinates={[from, to]}
          strokeColor={hexToRgba(look.contrast, look.opacity)}
          strokeWidth={look.contrast === colors.white ? 2 : 1}
          zIndex={order.line}
        />
      )}
      {place && (
        <Label
          place={place}
          text={distanceText(Math.round(distance(from, to)), t('km'))}
          bearing={calculateBearing(from, to)}
          zIndex={order.label}
          {...look}
        />
      )}
    </>
  );
};

/** The position of the dog or vehicle whose info panel is open. */
const useOpenTracker = () => {
  const { latitude, longitude } =
    useAppSelector(({ hunterInfoReducer: { hunterData, hunterInfoVisible } }: RootState) =>
      hunterInfoVisible && !hunterData?.user_id ? hunterData?.position : undefined,
    ) ?? {};
  return latitude && longitude ? { latitude, longitude } : undefined;
};

const Distances = () => {
  const measured = useMeasured();
  const tracker = useOpenTracker();
  const zoom = useAppSelector(state => state.mapReducer.zoom);
  if (!measured) return null;
  const { from, place: to, heading, isMoving, contrast, opacity } = measured;
  const line = { to, heading, isMoving, contrast, opacity };
  return (
    <>
      {!isMoving && (
        <Rings centre={to} zoom={zoom} width={1} contrast={contrast} opacity={opacity} />
      )}
      <Line from={from} order={{ line: 1000, label: 10000 }} {...line} />
      {tracker && <Line from={tracker} order={{ line: 11000 }} {...line} />}
    </>
  );
};

/** Shows how far the map's middle is from the user, and from the tracker in the info panel. */
export const DistanceMarkers = () => (middle.useValue() ? <Distances /> : null);

const Aim = () => {
  const measured = useMeasured();
  return measured ? (
    <View style={[styles.crosshair, { opacity: measured.opacity }]}>
      <images.Crosshair color={measured.contrast} />
    </View>
  ) : null;
};

/**
 * The crosshair in the map's middle. It lies over the map: a marker would lag behind a map that
 * moves.
 */
export const Crosshair = () => (middle.useValue() ? <Aim /> : null);

const styles = StyleSheet.create({
  // Square: a turned text must not lose its ends in the marker's picture.
  label: { width: 120, height: 120, alignItems: 'center', justifyContent: 'center' },
  distance: {
    paddingHorizontal: 5,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    fontFamily: 'Roboto-Medium',
    fontSize: 15,
  },
  bearing: { paddingHorizontal: 5, fontFamily: 'Roboto-Medium', fontSize: 15 },
  crosshair: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
