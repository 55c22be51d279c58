/*
 * Draws the round picture of an entry with a strip of small marks across its lower edge. Each mark
 * picks its own source: the user's own entry takes the signal from the phone's state in the store,
 * a tracker from its last position, and another hunter has no signal mark. Being in reach changes
 * only the ring and the picture's size, whereas the marker's colour depends on the age of the
 * position.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, View } from 'react-native';
import { getImageSource } from '../../components/avatars';
import { Text } from '../../components/Text';
import { platformName } from '../../platform/platformName';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { useAppSelector } from '../../store/hooks';
import type { ShownRecord } from '../../tracking/records';
import { ChargingBattery } from '../components/ChargingBattery';
import { deviceImage } from '../components/deviceImage';
import { isReading } from '../components/gauge';
import { MiniBattery } from '../components/MiniBattery';
import { Network, NetworkUser } from '../components/Network';
import { batteryValue, isVehicle } from '../models';
import { isFresh, useAge } from './age';
import { fixTimeOf, isPerson } from './entry';

type Props = { entry: ShownRecord };

const imageOf = (entry: ShownRecord) => {
  const { model, data, photo } = entry;
  // People and devices have separate picture sources; a device's is chosen from its model, icon
  // and photo.
  return isPerson(entry) ? getImageSource(entry) : deviceImage({ model, icon: data?.icon, photo });
};

const BatteryMark = ({ entry }: Props) => {
  // An entry without a position gives two undefined values here instead of an error.
  const { batteryLevel, charge } = entry.position?.attributes ?? {};
  // A vehicle keeps its battery symbol but gets no percentage. For the others the number is
  // rounded up, so 56.2 shows as 57%, also while charging.
  const isCar = isVehicle(entry);
  // The battery level of the user's own phone is a percentage already.
  const value = entry.isMy ? batteryLevel : batteryValue(entry);
  return (
    <>
      {charge ? <ChargingBattery /> : <MiniBattery value={value} isVehicle={isCar} />}
      {isReading(value) && !isCar && <Text style={styles.percent}>{Math.ceil(value)}%</Text>}
    </>
  );
};

const PhoneSignal = () => {
  const level = useAppSelector(({ userReducer }) => userReducer.userGsmSignal);
  // The phone's own signal is shown on Android only, and not while the store holds null for it.
  if (platformName() !== 'android' || level === null) return null;
  return <NetworkUser value={level} />;
};

const SignalMark = ({ entry }: Props) => {
  // This comes first, so the user's own entry gets the phone's signal even if it is marked as a
  // hunter too.
  if (entry.isMy) return <PhoneSignal />;
  return entry.hunter ? null : <Network value={entry.position?.status?.gsmSignalStrength} />;
};

const FreshMark = ({ entry }: Props) => {
  const isNew = isFresh(useAge(fixTimeOf(entry)));
  return (
    <MaterialCommunityIcons
      aria-hidden
      name="map-marker"
      size={16}
      color={isNew ? colors.green : colors.lightGrey3}
    />
  );
};

/**
 * The outer size of the circle, the same with and without the ring, so the layout doesn't move
 * when a device gets in or out of reach.
 */
const SIDE = 85;
/** Points: the width of the green ring around whoever is in reach. */
const RING = 7;

/**
 * The picture of a device or a person, and below it the battery, the signal and whether the
 * position is recent.
 */
export const Portrait = ({ entry }: Props) => {
  // The user himself counts as reached whatever his status says.
  const isReached = entry.isMy || entry.status === 'online';
  // With the ring the picture shrinks to 85 - 2 * 7 = 71 and is centred, which leaves 7 of the
  // green visible on each side.
  const side = isReached ? SIDE - 2 * RING : SIDE;
  return (
    <View style={styles.place}>
      <View style={[styles.circle, !isReached && styles.lost]}>
        {isReached && <Picture source={pictures.LightGreen} style={StyleSheet.absoluteFill} />}
        <Picture
          source={imageOf(entry)}
          style={{ width: side, height: side, borderRadius: side / 2 }}
        />
      </View>
      <View style={styles.strip}>
        <BatteryMark entry={entry} />
        <SignalMark entry={entry} />
        <FreshMark entry={entry} />
      </View>
    </View>
  );
};

/**
 * The strip is 24 high and pulled up by 12, so half of it covers the picture. It has to come after
 * the circle to be drawn on top.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center', width: 112 },
  circle: {
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  lost: { backgroundColor: colors.lightGrey3 },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 24,
    marginTop: -12,
    paddingHorizontal: 8,
    borderRadius: 12,
    backgroundColor: colors.brown,
  },
  percent: { fontFamily: 'Roboto-Bold', fontSize: 14, color: colors.white },
});
