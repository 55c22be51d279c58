/*
 * Draws a small white box with a name and, if there is one, an age beneath it, in a space of fixed
 * height above a head.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { LABEL_HEIGHT } from './constants';

/** Points; the triangle turns here. */
const GAP = 9;

type Props = { name: string; age?: string; minWidth: number; maxWidth?: number };

/** Whose head it is and how old the fix. */
export const HeadLabel = ({ name, age, minWidth, maxWidth = 100 }: Props) => (
  <View style={styles.space}>
    <View style={[styles.box, { minWidth, maxWidth }]}>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {Boolean(age) && (
        <Text numberOfLines={1} style={styles.age}>
          {age}
        </Text>
      )}
    </View>
  </View>
);

/**
 * The fixed height keeps the head in place whether or not the age is drawn: the box sits at the
 * bottom and grows upwards. Both lines with padding take 14 + 11 + 2 = 27 points.
 */
const styles = StyleSheet.create({
  space: { height: LABEL_HEIGHT, justifyContent: 'flex-end', paddingBottom: GAP },
  box: {
    paddingHorizontal: 4,
    paddingVertical: 1,
    borderRadius: 5,
    alignItems: 'center',
    backgroundColor: colors.white,
  },
  name: { fontFamily: 'Roboto-Bold', fontSize: 11, lineHeight: 14, color: colors.brown },
  age: { fontSize: 9, lineHeight: 11, color: colors.brown },
});
