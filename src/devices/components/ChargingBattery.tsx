import { StyleSheet, View } from 'react-native';
import { colors } from '../../resources/colors';
import { images } from '../../resources/images';
import { Shell } from './gauge';
import { looks, type miniBatterySizes } from './MiniBattery';

type Props = { borderColor?: string; size?: keyof typeof miniBatterySizes };

/** Stands in the place of a gauge while the tracker is being charged. */
export const ChargingBattery = ({ borderColor = colors.white, size = 'lg' }: Props) => (
  <Shell look={looks[size]} borderColor={borderColor}>
    <View style={styles.full}>
      <images.BatteryCharging
        width={looks[size].height}
        height={looks[size].height}
        style={styles.flash}
      />
    </View>
  </Shell>
);

const styles = StyleSheet.create({
  full: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.green3,
  },
  flash: { transform: [{ rotate: '90deg' }] },
});
