import { StyleSheet, View } from 'react-native';
import type { Corner } from '../../annotations/records';
import { SUB_AREAS } from '../../annotations/records';
import { editingGeoFence$ } from '../../annotations/selectors';
import { Marker, Polyline, useMarkerPicture } from '../../platform/map';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { navigate } from '../../resources/navigation';
import { isHexColor } from '../../resources/utils/numbers';
import { useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import type { MapRegion } from '../records';

const lineColor = ({ userReducer: { editingGeoFence, subAreaType } }: RootState) => {
  const { color } = editingGeoFence.attributes ?? {};
  if (isHexColor(color)) return color;
  if (!subAreaType) return colors.yelow;
  return subAreaType === SUB_AREAS.forbidden_area ? colors.red : colors.violet;
};

/** Corners lie above all heads, so that a dog on a corner doesn't take the press. */
const ORDER = 30;

type CornerProps = { latitude: number; longitude: number; color: string };

const CornerDot = ({ latitude, longitude, color }: CornerProps) => {
  const { onLoad, ...picture } = useMarkerPicture(color);
  return (
    <Marker coordinate={{ latitude, longitude }} zIndex={ORDER} {...picture}>
      <View style={[styles.dot, { backgroundColor: color }]} onLayout={onLoad} />
    </Marker>
  );
};

/** The first corner, with a ring around it: a press closes the outline. */
const ClosingRing = ({ latitude, longitude, color }: CornerProps) => {
  const { t } = useTranslation();
  const { onLoad, ...picture } = useMarkerPicture(color);
  return (
    <Marker
      coordinate={{ latitude, longitude }}
      accessibilityLabel={t('button.closeOutline')}
      zIndex={ORDER + 1}
      onPress={event => {
        event.stopPropagation();
        navigate('CreateGeofence');
      }}
      {...picture}
    >
      <View style={styles.reach} onLayout={onLoad}>
        <View style={[styles.ring, { borderColor: color }]}>
          <View style={[styles.dot, { backgroundColor: color }]} />
        </View>
      </View>
    </Marker>
  );
};

/** So many dots side by side fill the width of the map. */
const DOTS_ACROSS = 40;

/**
 * An outline may have hundreds of corners. Dots that would hide each other are left out, and those
 * that lie more than a map's width beside the map.
 */
const spacedCorners = (corners: Corner[], region: MapRegion) => {
  const { latitudeDelta, longitudeDelta } = region;
  const isWithin = (one: Corner, other: Corner, share: number) =>
    Math.abs(one.latitude - other.latitude) < latitudeDelta * share &&
    Math.abs(one.longitude - other.longitude) < longitudeDelta * share;
  let last: Corner | undefined;
  return corners.flatMap((corner, place) => {
    const isEnd = place === 0 || place === corners.length - 1;
    const isHidden = last && isWithin(corner, last, 1 / DOTS_ACROSS);
    if (!isEnd && (isHidden || !isWithin(corner, region, 1.5))) return [];
    last = corner;
    return { ...corner, place };
  });
};

/** The outline that is drawn: an open line with a dot on each corner. */
export const HuntingGroundEditing = () => {
  const { coordinates } = useAppSelector(editingGeoFence$);
  const region = useAppSelector(state => state.mapReducer.region);
  const color = useAppSelector(lineColor);
  const canClose = coordinates.length > 2;
  return (
    <>
      {coordinates.length > 1 && (
        <Polyline coordinates={coordinates} strokeColor={color} strokeWidth={7} />
      )}
      {spacedCorners(coordinates, region).map(({ place, latitude, longitude }) =>
        canClose && place === 0 ? (
          <ClosingRing key="ring" {...{ latitude, longitude, color }} />
        ) : (
          <CornerDot key={place} {...{ latitude, longitude, color }} />
        ),
      )}
    </>
  );
};

const styles = StyleSheet.create({
  // Room around the ring that takes presses, too, for fingers in gloves.
  reach: { padding: 8 },
  ring: {
    width: 36,
    height: 36,
    borderRadius: 18,
    borderWidth: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.whiteLight,
  },
  dot: { width: 20, height: 20, borderRadius: 10, borderWidth: 2, borderColor: colors.white },
});
