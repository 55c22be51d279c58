import { StyleSheet, View } from 'react-native';
import { SUB_AREAS } from '../../account/records';
import { editingGeoFence$ } from '../../account/selectors';
import type { Corner } from '../../annotations/records';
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

type CornerProps = { latitude: number; longitude: number; color: string };

const CornerDot = ({ latitude, longitude, color }: CornerProps) => {
  const { onLoad, ...picture } = useMarkerPicture(color);
  return (
    <Marker coordinate={{ latitude, longitude }} {...picture}>
      <View style={[styles.dot, { backgroundColor: color }]} onLayout={onLoad} />
    </Marker>
  );
};

/** The first corner, where the outline is closed. */
const ClosingRing = ({ latitude, longitude, color }: CornerProps) => {
  const { t } = useTranslation();
  const { onLoad, ...picture } = useMarkerPicture(color);
  return (
    <Marker
      coordinate={{ latitude, longitude }}
      accessibilityLabel={t('button.closeOutline')}
      zIndex={1}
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

/** So many dots side by side would cover the width of the map. */
const DOTS_ACROSS = 40;

/** An outline may have hundreds of corners. Dots that would hide each other are left out. */
export const spacedCorners = (corners: Corner[], region: MapRegion) => {
  const width = region.longitudeDelta / DOTS_ACROSS;
  const height = width * Math.cos((region.latitude * Math.PI) / 180);
  let last: Corner | undefined;
  return corners.flatMap((corner, place) => {
    const isHidden =
      last &&
      place < corners.length - 1 &&
      Math.abs(corner.latitude - last.latitude) < height &&
      Math.abs(corner.longitude - last.longitude) < width;
    if (isHidden) return [];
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
  // For a finger in a glove.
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
