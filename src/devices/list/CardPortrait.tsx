/*
 * Draws the left part of a card in the device list from the tracker's record alone, without state
 * of its own. The status decides the circle and the size of the picture, while the position's
 * attributes decide which battery is drawn. Whether the position is recent is worked out by the
 * caller and only colours the map marker.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, View } from 'react-native';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { Battery } from '../components/Battery';
import { ChargingBattery } from '../components/ChargingBattery';
import { Network } from '../components/Network';
import { TrackerPicture } from '../components/TrackerPicture';
import { batteryValue, isVehicle } from '../models';
import type { DeviceRecord } from '../records';

type Props = { device: DeviceRecord; isFresh: boolean };

/**
 * A tracker's picture, and below it a strip with the battery, the signal and whether the position
 * is recent.
 */
export const CardPortrait = ({ device, isFresh }: Props) => {
  // `position` may be missing, hence the optional chaining below. Without a model the battery gets
  // no value, even when a level was reported.
  const { model, position, status } = device;
  // Any other status, a missing one too, counts as offline. Online, the picture shrinks to 65 *
  // 0.85 = 55.25, which leaves a rim of the green circle around it.
  const isOnline = status === 'online';
  return (
    <View style={styles.place}>
      <View style={styles.circle}>
        <Picture
          source={isOnline ? pictures.LightGreen : pictures.CircleTransparent}
          style={StyleSheet.absoluteFill}
        />
        <TrackerPicture device={device} size={isOnline ? SIDE * 0.85 : SIDE} />
      </View>
      <View style={styles.strip}>
        {position?.attributes?.charge ? (
          <ChargingBattery borderColor={colors.black} size="sm" />
        ) : (
          <Battery
            borderColor={colors.black}
            isVehicle={isVehicle(device)}
            value={model ? batteryValue(device) : undefined}
          />
        )}
        <Network value={position?.status?.gsmSignalStrength} color={colors.black} bottom={2} />
        <MaterialCommunityIcons
          name="map-marker"
          size={14}
          color={isFresh ? colors.green2 : colors.lightGrey3}
        />
      </View>
    </View>
  );
};

const SIDE = 65;

/**
 * Reads SIDE while the module loads, so it has to stand below it. The strip is 22 high and moved
 * up by 14, so 8 of it hang below the circle.
 */
const styles = StyleSheet.create({
  place: { width: SIDE, alignItems: 'center' },
  circle: { width: SIDE, height: SIDE, alignItems: 'center', justifyContent: 'center' },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    gap: 3,
    minWidth: SIDE,
    height: 22,
    marginTop: -14,
    // The volts of a vehicle need more room than the picture has.
    marginHorizontal: -8,
    paddingHorizontal: 5,
    borderRadius: 11,
    backgroundColor: colors['light-grey2'],
  },
});
