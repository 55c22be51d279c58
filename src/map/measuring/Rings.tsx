import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { Circle, Marker, useMarkerPicture } from '../../platform/map';
import { colors } from '../../resources/colors';
import type { Point } from '../../resources/utils/geometry';
import { hexToRgba } from '../../resources/utils/numbers';

/** Metres, with the lowest and the highest zoom at which the ring shows. */
const RANGE_RING_BANDS = [
  { meter: 5000, zoomRange: [9, 11] },
  { meter: 1500, zoomRange: [9, 13] },
  { meter: 1000, zoomRange: [11, 14] },
  { meter: 500, zoomRange: [13, 15] },
  { meter: 250, zoomRange: [14, 20] },
  { meter: 100, zoomRange: [15, 20] },
  { meter: 50, zoomRange: [16, 20] },
];

export const ringsAt = (zoom: number) =>
  RANGE_RING_BANDS.filter(
    ({ zoomRange: [lowest, highest] }) => zoom >= lowest && zoom <= highest,
  ).map(({ meter }) => meter);

const METRES_IN_DEGREE = 111_000;

type RadiusProps = { meter: number; centre: Point; opacity: number };

/** The radius as text, on the ring's northernmost point. */
const Radius = ({ meter, centre, opacity }: RadiusProps) => {
  const { onLoad, ...picture } = useMarkerPicture(String(meter));
  const latitude = centre.latitude + meter / METRES_IN_DEGREE;
  return (
    <Marker coordinate={{ ...centre, latitude }} opacity={opacity} {...picture}>
      <View style={styles.tag} onLayout={onLoad}>
        <Text style={styles.text}>{`${meter}m`}</Text>
      </View>
    </Marker>
  );
};

type Props = {
  centre: Point;
  zoom: number;
  /**
   * Colour of the wider line under the orange ring, which makes the ring stand out from the ground.
   */
  contrast: string;
  /** Points. */
  width: number;
  opacity?: number;
};

/** The distances that fit on the screen at this zoom, as rings on the ground. */
export const Rings = ({ centre, zoom, contrast, width, opacity = 1 }: Props) =>
  ringsAt(zoom).map(meter => (
    <Fragment key={meter}>
      <Circle
        center={centre}
        radius={meter}
        strokeColor={hexToRgba(contrast, opacity)}
        strokeWidth={2 * width}
        zIndex={2}
      />
      <Circle
        center={centre}
        radius={meter}
        strokeColor={hexToRgba(colors.orange, opacity)}
        strokeWidth={width}
        zIndex={3}
      />
      <Radius meter={meter} centre={centre} opacity={opacity} />
    </Fragment>
  ));

const styles = StyleSheet.create({
  tag: {
    minWidth: 35,
    height: 15,
    paddingHorizontal: 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 3,
    backgroundColor: colors.yelow,
  },
  text: { fontFamily: 'Roboto-Bold', fontSize: 11, lineHeight: 13, color: colors.white },
});
