/*
 * Draws a partly transparent box of coloured text rows over the screen, for figures such as
 * memory, fetch times and trackers. The store and a memory hook supply the values, the helpers
 * from lines turn most of them into a text with a colour, and the box draws them in order. The
 * short interval keeps it going: a memory reading sets state, and the render that follows judges
 * the fetch times against the clock anew.
 */
import { useEffect, useMemo, useState } from 'react';
import { Dimensions, ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '../../components/Text';
import { filteredDogDevices$ } from '../../devices/selectors';
import { deviceInfo } from '../../platform/deviceInfo';
import { platformName } from '../../platform/platformName';
import { colors } from '../../resources/colors';
import { INTERVALS, useInterval } from '../../resources/intervals';
import { useLastKnown } from '../../resources/utils/hooks';
import { useAppSelector } from '../../store/hooks';
import { accuracyLine, type Line, readingLines, signalLine, timeLines, trackerLine } from './lines';

const { totalMemory, usedMemory } = deviceInfo.figures;

/**
 * Memory is read time and again, and each reading draws the whole box anew: its other lines show
 * ages, which grow.
 */
const useMemoryLine = (): Line => {
  const [total, setTotal] = useState(0);
  const [{ used }, setReading] = useState<{ used?: number }>({});
  useEffect(() => {
    // A failure is swallowed and leaves the total at 0.
    totalMemory().then(setTotal, () => undefined);
  }, []);
  // The reading is wrapped in a new object, so React renders again even if the number is the same
  // as before; a bare number would skip that render. A failed reading leaves the last one in
  // place.
  useInterval(() => {
    usedMemory().then(
      used => setReading({ used }),
      () => undefined,
    );
  }, INTERVALS.short);
  return { text: `RAM: ${used ?? '-'} of ${total}` };
};

const useTrackerLines = () => {
  const trackers = useAppSelector(filteredDogDevices$);
  return useMemo(() => trackers.map(tracker => trackerLine(tracker, Date.now())), [trackers]);
};

const isAndroid = platformName() === 'android';

/** What a tester wants to know in the forest. Its texts are English in every language. */
export const DebugBox = () => {
  'use no memo';
  const { top } = useSafeAreaInsets();
  const memory = useMemoryLine();
  const trackers = useTrackerLines();
  const signal = useAppSelector(({ userReducer }) => userReducer.userGsmSignal);
  const position = useAppSelector(({ mapReducer }) => mapReducer.currentPosition);
  // An accuracy of 0 counts as none: it reaches the hook as undefined, just like a missing
  // position.
  const accuracy = useLastKnown(position?.accuracy || undefined);
  const lastFetch = useAppSelector(({ devicesReducer }) => devicesReducer.lastFetch);
  const lastSingleLocate = useAppSelector(({ devicesReducer }) => devicesReducer.lastSingleLocate);
  const isConnected = useAppSelector(({ settingsReducer }) => settingsReducer.socketsConnected);
  const distance = useAppSelector(({ settingsReducer }) => settingsReducer.lastDistanceReadings);
  const steps = useAppSelector(({ settingsReducer }) => settingsReducer.lastStepsReadings);
  // Must be read on each render. The directive at the top keeps React Compiler from memoising this
  // component, which could otherwise hold on to an old time.
  const now = Date.now();

  // The order here is the order on the screen. The signal has a row on Android alone, and the
  // trackers take as many rows as the selector gives, so the readings after them move when a
  // tracker comes or goes.
  const lines: Line[] = [
    memory,
    ...(isAndroid ? [signalLine(signal)] : []),
    accuracyLine(accuracy),
    ...timeLines({ lastFetch, lastSingleLocate, position }, now),
    {
      text: `ABLY: ${isConnected ? 'ON' : 'OFF'}`,
      colour: isConnected ? colors.green : colors.lightRed,
    },
    ...trackers,
    ...readingLines({ distance, steps }, lastFetch, now),
  ];
  return (
    <ScrollView testID="debug-box" style={[styles.box, { top: top + 80 }]}>
      {lines.map(({ text, colour = colors.white }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place
        <Text key={place} style={[styles.line, { color: colour }]}>
          {text}
        </Text>
      ))}
    </ScrollView>
  );
};

/** The window's width at the start. The box keeps this width when the phone is turned. */
const { width } = Dimensions.get('window');

/**
 * A fifth of the width stays free on either side: in a window 400 wide the box starts at 80 and is
 * 240 wide.
 */
const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    left: 0.2 * width,
    width: 0.6 * width,
    height: isAndroid ? 175 : 128,
    flexGrow: 0,
    backgroundColor: 'rgba(49,43,41,0.8)',
  },
  line: {
    padding: 3,
    fontFamily: isAndroid ? 'monospace' : 'Menlo',
    fontWeight: 'bold',
    fontSize: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.whiteLight,
  },
});
