import { StyleSheet, View } from 'react-native';
import { MiniBattery } from '../../devices/components/MiniBattery';
import { colors } from '../../resources/colors';

/** Smaller heads have no room for a battery. */
const ROOM_FOR_BATTERY = 55;

type Props = {
  size: number;
  isOnline: boolean;
  /** Percent; none is drawn without. */
  battery?: number;
  dotInset: number;
};

/** What is drawn on a head besides the picture. */
export const HeadMarks = ({ size, isOnline, battery, dotInset }: Props) => (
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
