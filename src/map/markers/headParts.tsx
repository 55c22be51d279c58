import { type ComponentType, memo } from 'react';
import { type ImageStyle, StyleSheet, View, type ViewStyle } from 'react-native';
import { shallowEqual } from 'react-redux';
import { Text } from '../../components/Text';
import { MiniBattery } from '../../devices/components/MiniBattery';
import type { DeviceRecord } from '../../devices/records';
import { MarkerPhoto } from '../../platform/map';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import type { Look } from './looks';

/** Points that a label takes above a head, with one line or two. */
const LABEL_HEIGHT = 36;

/** Points between label and head, in which the triangle turns. */
const LABEL_GAP = 9;

/**
 * Puts the middle of a head on its map position, with or without a label above. `reach` is the
 * distance in points from that middle to the lower edge of the marker's view.
 */
export const headPlacement = (reach: number, showLabel: boolean) => {
  const label = showLabel ? LABEL_HEIGHT : 0;
  return {
    anchor: { x: 0.5, y: (label + reach) / (label + 2 * reach) },
    centerOffset: { x: 0, y: -label / 2 },
  };
};

const withoutPlace = ({ position, ...device }: DeviceRecord) => ({
  ...device,
  battery: position?.attributes?.batteryLevel,
});

/** Memoises a head by its look: a changed position alone doesn't redraw it. */
export const memoByLook = <Props extends { data: DeviceRecord }>(Head: ComponentType<Props>) =>
  memo(
    Head,
    ({ data: before, ...old }, { data, ...now }) =>
      shallowEqual(old, now) && shallowEqual(withoutPlace(before), withoutPlace(data)),
  );

type FaceProps = {
  look: Look;
  style: ViewStyle;
  /** The coloured frame around a photo. */
  frame: ViewStyle & { borderRadius: number; borderWidth: number };
  onLoad?: () => void;
};

const inside = { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 } as const;

/**
 * The picture of a head. A photo lies over the drawn picture, which shows until the photo has
 * loaded.
 */
export const Face = ({ look: { picture, photo }, style, frame, onLoad }: FaceProps) => {
  if (!photo) return <Picture source={picture} onLoad={onLoad} style={style as ImageStyle} />;
  const layer = { ...inside, borderRadius: frame.borderRadius - frame.borderWidth };
  return (
    <View style={frame}>
      <Picture source={picture} style={layer} />
      <MarkerPhoto source={photo} onLoad={onLoad} onError={onLoad} style={layer} />
    </View>
  );
};

type LabelProps = { name: string; age?: string; minWidth: number; maxWidth?: number };

/** The label above a head: the name, and the age of the fix. */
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

/** Points. Smaller heads have no room for a battery. */
const ROOM_FOR_BATTERY = 55;

type MarksProps = {
  size: number;
  isOnline: boolean;
  /** Percent, or volts for a vehicle. Undefined draws no battery. */
  battery?: number;
  isVehicle?: boolean;
  dotInset: number;
};

/** The signs on a head's picture: a dot when it is online, and the battery. */
export const HeadMarks = ({ size, isOnline, battery, isVehicle, dotInset }: MarksProps) => (
  <>
    {isOnline && <View style={[styles.dot, { top: dotInset, left: dotInset }]} />}
    {battery !== undefined && size > ROOM_FOR_BATTERY && (
      <View style={styles.battery}>
        <MiniBattery size="sm" borderColor={colors.black} value={battery} isVehicle={isVehicle} />
      </View>
    )}
  </>
);

const styles = StyleSheet.create({
  space: { height: LABEL_HEIGHT, justifyContent: 'flex-end', paddingBottom: LABEL_GAP },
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
