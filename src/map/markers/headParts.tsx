import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { MiniBattery } from '../../devices/components/MiniBattery';
import { colors } from '../../resources/colors';

/** Points above a head that its label takes, whatever stands in it. */
const LABEL_HEIGHT = 36;

/** Points; the triangle turns here. */
const GAP = 9;

/**
 * Puts the middle of a head on its place, whether or not a label stands above it. `reach` is how far
 * (points) the marker's view goes from there to its lower edge.
 */
export const headPlacement = (reach: number, showLabel: boolean) => {
  const label = showLabel ? LABEL_HEIGHT : 0;
  return {
    anchor: { x: 0.5, y: (label + reach) / (label + 2 * reach) },
    centerOffset: { x: 0, y: -label / 2 },
  };
};

type LabelProps = { name: string; age?: string; minWidth: number; maxWidth?: number };

/** Whose head it is and how old the fix. */
export const HeadLabel = ({ name, age, minWidth, maxWidth = 100 }: LabelProps) => (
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

/** Smaller heads have no room for a battery. */
const ROOM_FOR_BATTERY = 55;

type MarksProps = {
  size: number;
  isOnline: boolean;
  /** Percent; none is drawn without. */
  battery?: number;
  dotInset: number;
};

/** What is drawn on a head besides the picture. */
export const HeadMarks = ({ size, isOnline, battery, dotInset }: MarksProps) => (
  <>
    {isOnline && <View style={[styles.dot, { top: dotInset, left: dotInset }]} />}
    {battery !== undefined && size > ROOM_FOR_BATTERY && (
      <View style={styles.battery}>
        <MiniBattery size="sm" borderColor={colors.black} value={battery} />
      </View>
    )}
  </>
);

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
  dot: {
    position: 'absolute',
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colors.green,
  },
  battery: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    padding: 2,
    borderRadius: 4,
    backgroundColor: colors.white,
  },
});
