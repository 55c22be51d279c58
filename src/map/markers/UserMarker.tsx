import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Circle, Marker, useMarkerPicture } from '../../platform/map';
import { colors } from '../../resources/colors';
import type { Point } from '../../resources/utils/geometry';
import { interpolateAnimationTime } from '../../resources/utils/numbers';
import { useAppSelector } from '../../store/hooks';
import { SPEED_COEFFICIENT_IN_M } from '../constants';
import type { OwnPosition } from '../records';
import { useBearing } from './course';
import { Direction } from './headMotion';
import { MARKER_ORDER } from './records';

const BLUE = '#3f83de';
const TRIANGLE = 10;

type DotProps = {
  /** Degrees clockwise from the top of the screen. Without a course the dot has no triangle. */
  course?: number;
  onReady?: () => void;
};

/** The blue dot that stands for the user. */
export const MyMarker = ({ course, onReady }: DotProps) => (
  <View style={styles.box} onLayout={onReady}>
    {course !== undefined && (
      <View style={styles.ring}>
        <Direction course={course} size={TRIANGLE} color={BLUE} />
      </View>
    )}
    <View style={styles.dot} />
  </View>
);

const ACCURACY_COLOR = 'rgba(63,131,222,0.2)';

/**
 * How long a glide of `glide` milliseconds hides the circle, which then shows where the glide ends.
 */
const circleDelay = (glide: number) => Math.max(250, glide - (glide === 1000 ? 350 : 250));

/**
 * Whether the marker has come near the new fix. The accuracy circle doesn't glide and waits for
 * that.
 */
const useArrived = (fix: unknown, glide: number) => {
  const [arrivedAt, setArrivedAt] = useState<unknown>();
  useEffect(() => {
    const timer = setTimeout(() => setArrivedAt(fix), circleDelay(glide));
    return () => clearTimeout(timer);
  }, [fix, glide]);
  return arrivedAt === fix;
};

type Props = {
  position: OwnPosition;
  /** Where the dot is drawn: at the position, or beside it when a group is spread. */
  place: Point;
  heading: number;
  /** Draws the dot without triangle and accuracy circle, as is usual while markers are grouped. */
  isPlain: boolean;
  onPress: () => void;
};

/** The user's own position with its accuracy. */
export const UserMarker = ({ position, place, heading, isPlain, onPress }: Props) => {
  const name = useAppSelector(state => state.userReducer.data.name);
  const isTurning = useAppSelector(state => state.settingsReducer.showCompassHeading);
  const bearing = useBearing(position, position.lastUpdate);
  const course = bearing === undefined || isPlain ? undefined : (bearing - heading + 360) % 360;
  const { onLoad, ...picture } = useMarkerPicture(String(course));
  const { latitude, longitude, accuracy = 0, speed = 0 } = position;
  const glide = interpolateAnimationTime(speed * SPEED_COEFFICIENT_IN_M);
  const hasArrived = useArrived(position, glide);
  return (
    <>
      {hasArrived && accuracy > 0 && !isTurning && !isPlain && (
        <Circle
          center={{ latitude, longitude }}
          radius={accuracy}
          fillColor={ACCURACY_COLOR}
          strokeColor={ACCURACY_COLOR}
          zIndex={2}
        />
      )}
      <Marker
        coordinate={place}
        glide={glide}
        zIndex={MARKER_ORDER.me}
        accessibilityLabel={name}
        onPress={event => {
          event.stopPropagation();
          onPress();
        }}
        {...picture}
      >
        <MyMarker course={course} onReady={onLoad} />
      </Marker>
    </>
  );
};

const styles = StyleSheet.create({
  box: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  ring: {
    position: 'absolute',
    top: TRIANGLE,
    bottom: TRIANGLE,
    left: TRIANGLE,
    right: TRIANGLE,
  },
  dot: {
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: 1.5,
    borderColor: colors.white,
    backgroundColor: BLUE,
  },
});
