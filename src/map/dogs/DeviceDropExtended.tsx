/*
 * Shows the dogs as a scrolling list of rows over the map, each with picture, name and a sign if
 * the dog is released. Its visibility is a flag in the store, which the dogs button sets too. The
 * parent opens and closes the list through the handle in innerRef. The place comes from the same
 * useColumn as the buttons, so the list moves with them when the gaps narrow. A press on a row
 * hands the tracker to goToTracker.
 */
import { type Ref, useImperativeHandle } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '../../components/Text';
import { TrackerPicture } from '../../devices/components/TrackerPicture';
import { colors } from '../../resources/colors';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { setShowDogsExtendedModal } from '../../tracking/setters';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../constants';
import { CONTROL_SIZE, useColumn } from '../controls/column';
import { listHeight } from '../listHeight';
import type { ModalHandle } from '../managers';
import { useBackToClose } from '../useBackToClose';
import { ReleaseSign } from './DogDropdown';
import { goToTracker, listedTrackers$ } from './listedTrackers';

/**
 * Points at the foot of the screen that stay free for the tabs, their centre button and the scale
 * bar.
 */
const FOOT = NAVIGATION_BOTTOM_TABS_HEIGHT + 50;

/**
 * Points. The row height given to listHeight is worked out from these same values, so a change
 * here reaches both the styles and the reckoning.
 */
const [PICTURE, PADDING, GAP] = [50, 6, 6];

/**
 * The list of all dogs with their names, for screens too low to show every dog under the dogs
 * button.
 */
export const DeviceDropExtended = ({ innerRef }: { innerRef: Ref<ModalHandle> }) => {
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const column = useColumn();
  // Under the dogs button, which is the fifth of the column.
  const top = column.top + 5 * (CONTROL_SIZE + column.gap);
  const trackers = useAppSelector(listedTrackers$);
  const released = useAppSelector(state => state.devicesReducer.dogsOnRelease);
  // Both the handle and the back action go through here, so the store's flag stays the one record
  // of whether the list is shown.
  const show = (isShown: boolean) => {
    dispatch(setShowDogsExtendedModal(isShown));
  };
  // Without a dependency list the handle is made anew after each render, so open and close use the
  // current show.
  useImperativeHandle(innerRef, () => ({ open: () => show(true), close: () => show(false) }));
  useBackToClose(() => show(false));
  // A row is 50 + 2 * 6 = 62 points high. This holds as long as the picture, and not the name, is
  // the tallest thing in it.
  const rows = { count: trackers.length, height: PICTURE + 2 * PADDING, gap: GAP };
  // The first argument is the free room below the dogs button. On a screen 800 high without insets
  // and with the full gap of 15, top is 15 + 5 * 65 = 340 and FOOT is 118, which leaves 342.
  const maxHeight = listHeight(height - top - bottom - FOOT, rows);
  return (
    <View style={[styles.list, { top, maxHeight }]}>
      <ScrollView contentContainerStyle={styles.content}>
        {trackers.map(device => (
          <TouchableOpacity
            key={device.id}
            accessibilityRole="button"
            accessibilityLabel={device.name}
            style={styles.row}
            onPress={() => dispatch(goToTracker(device))}
          >
            <TrackerPicture device={device} size={PICTURE} />
            <Text numberOfLines={1} style={styles.name}>
              {device.name}
            </Text>
            {released.includes(device.id) && <ReleaseSign size={26} color={colors.orange} />}
          </TouchableOpacity>
        ))}
      </ScrollView>
    </View>
  );
};

/**
 * The list has no bottom edge, just a top and a greatest height, so a few dogs make a short list.
 * The hidden overflow cuts the scrolling rows at the round corners.
 */
const styles = StyleSheet.create({
  list: {
    position: 'absolute',
    left: 15,
    right: 15,
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: colors['light-grey2'],
  },
  content: { padding: GAP, gap: GAP },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: PADDING,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  name: { flex: 1, fontFamily: 'Roboto-Bold', fontSize: 17, color: colors.brown },
});
