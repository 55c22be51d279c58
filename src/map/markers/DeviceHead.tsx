import { StyleSheet, View } from 'react-native';
import { batteryValue, isVehicle } from '../../devices/models';
import type { DeviceRecord } from '../../devices/records';
import type { MapType } from '../records';
import { BarkPulse } from './headMotion';
import { Face, HeadLabel, HeadMarks, memoByLook } from './headParts';
import { deviceLook, dogLabel, ringColor } from './looks';

/**
 * Shares of the marker size: the circle's diameter, and the free border in which the triangle
 * turns.
 */
export const CIRCLE = 0.8;
export const BORDER = 0.25;

const RING = 3;

type DeviceHeadProps = {
  data: DeviceRecord;
  size: number;
  mapType: MapType;
  isBarking?: boolean;
  showLabel?: boolean;
  /** How old the fix is, for the label. */
  age?: string;
  /** Unless given, dogs show their battery and vehicles don't. */
  showBattery?: boolean;
  onLoad?: () => void;
};

/** The picture of a dog or a vehicle on the map. */
export const DeviceHead = memoByLook((props: DeviceHeadProps) => {
  const { data, size, mapType, isBarking, showLabel, age } = props;
  const { showBattery = !isVehicle(data) } = props;
  const diameter = size * CIRCLE;
  const circle = { width: diameter, height: diameter, borderRadius: diameter / 2 };
  const color = ringColor(data);
  const ring = { ...circle, borderWidth: RING, borderColor: color, backgroundColor: color };
  return (
    <View style={[styles.head, { padding: size * BORDER }]}>
      {showLabel && <HeadLabel name={dogLabel(data)} age={age} minWidth={50} />}
      <View style={{ width: diameter, height: diameter }}>
        <Face look={deviceLook(data, mapType)} style={circle} frame={ring} onLoad={props.onLoad} />
        <HeadMarks
          size={size}
          isOnline={data.status === 'online'}
          battery={showBattery ? batteryValue(data) : undefined}
          isVehicle={isVehicle(data)}
          dotInset={diameter / 10}
        />
        {isBarking && <BarkPulse size={size / 10} />}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({ head: { alignItems: 'center' } });
