/*
 * Draws a hunter as a framed square picture with an optional label above and marks for signal and
 * battery on top. Its measures follow from the marker size, and the marker uses the same SQUARE
 * share to find the picture's centre, so both change together.
 */
import { StyleSheet, View } from 'react-native';
import { batteryValue } from '../../devices/models';
import type { DeviceRecord } from '../../devices/records';
import type { MapType } from '../records';
import { Face, HeadLabel, HeadMarks, memoByLook } from './headParts';
import { hunterColor, hunterLabel, hunterLook } from './looks';

/** The square's side as a share of the marker size. */
export const SQUARE = 0.8;
const FRAME = 3;

type HunterHeadProps = {
  data: DeviceRecord;
  size: number;
  mapType: MapType;
  /**
   * Without a connection the online dot is left out, even if the record still says online.
   */
  isConnected: boolean;
  showLabel?: boolean;
  /** Shown in place of the shortened name. */
  label?: string;
  age?: string;
  onLoad?: () => void;
};

/** The picture of a fellow hunter on the map. */
export const HunterHead = memoByLook((props: HunterHeadProps) => {
  const { data, size, mapType, isConnected, showLabel, age, onLoad } = props;
  // Only an undefined label falls back to the shortened name; an empty string stays empty.
  const { label = hunterLabel(data.name, size) } = props;
  const side = size * SQUARE;
  // Margins and frame fill the side exactly: 2 × 0.06 + 0.88 = 1. Size 50 gives a side of 40,
  // margins of 2.4 and a frame of 35.2.
  const frame = {
    margin: side * 0.06,
    width: side * 0.88,
    height: side * 0.88,
    borderRadius: size * 0.11,
    borderWidth: FRAME,
    borderColor: hunterColor(data),
    backgroundColor: hunterColor(data),
  };
  return (
    <View style={styles.head}>
      {showLabel && <HeadLabel name={label} age={age} minWidth={Math.max(60, side)} />}
      <View style={{ width: side, height: side }}>
        <Face
          look={hunterLook(data, mapType)}
          style={{ width: side, height: side, borderRadius: 9 }}
          frame={frame}
          onLoad={onLoad}
        />
        <HeadMarks
          size={size}
          isOnline={data.status === 'online' && isConnected}
          battery={batteryValue(data)}
          dotInset={0}
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({ head: { alignItems: 'center' } });
