/*
 * Draws the user's own dot in the middle of a box of 40 by 40 points, with a triangle only when a
 * course is given; a course of 0 counts as given. The box reports its layout to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '../../resources/colors';
import { Direction } from './Direction';

const BLUE = '#3f83de';
/**
 * Both the triangle's size and the ring's inset: 40 - 2 * 10 leaves a ring of 20 points round the
 * 18-point dot.
 */
const TRIANGLE = 10;

type Props = {
  /** Degrees clockwise from the top of the screen; no triangle without. */
  course?: number;
  onReady?: () => void;
};

/** The user himself: a blue dot. */
export const MyMarker = ({ course, onReady }: Props) => (
  <View style={styles.box} onLayout={onReady}>
    {course !== undefined && (
      <View style={styles.ring}>
        <Direction course={course} size={TRIANGLE} color={BLUE} />
      </View>
    )}
    <View style={styles.dot} />
  </View>
);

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
