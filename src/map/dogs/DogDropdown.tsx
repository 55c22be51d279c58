/*
 * Shows the dogs button and what it unfolds. Depending on the number of trackers and the height of
 * the screen, a press goes straight to the single dog, unfolds the dogs in the column, or opens
 * the full list. Two states work together: isOpen is local and stands for the unfolded dogs, while
 * the full list has its flag in the store. DogDropdownManager lets other code fold the dogs up
 * again.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useEffect, useState } from 'react';
import { StyleSheet, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { TrackerPicture } from '../../devices/components/TrackerPicture';
import type { DeviceRecord } from '../../devices/records';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { setShowDogsExtendedModal } from '../../tracking/setters';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../constants';
import { ControlButton } from '../controls/ControlButton';
import { CONTROL_SIZE } from '../controls/column';
import { DogDropdownManager } from '../managers';
import { closeOnMap, closeOnMapExcept } from '../surfaces';
import { useBackToClose } from '../useBackToClose';
import { goToTracker, listedTrackers$ } from './listedTrackers';

/** Points that the other buttons of the column take. */
const OTHER_BUTTONS = 485;

/** Points for each tracker: where all must fit, and where some are left out. */
const ROOMY_ROW = 65;
/**
 * Less than ROOMY_ROW, so the division in useFitting can find one more place once it is clear that
 * some dogs are left out.
 */
const TIGHT_ROW = 60;

/**
 * How many trackers fit under the button. When some don't, one place is kept for the "more" button.
 */
const useFitting = (count: number) => {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  // The height of the tabs is taken off twice. The result may be negative on a low screen, which
  // the last line of this hook turns into 0.
  const room = height - top - bottom - 2 * NAVIGATION_BOTTOM_TABS_HEIGHT - OTHER_BUTTONS;
  // With a screen of 800 and no insets, room is 800 - 136 - 485 = 179. Two dogs need 130 and both
  // fit. Three need 195, so floor(179 / 60) - 1 = 1 dog is shown, with the "more" button after it.
  if (count * ROOMY_ROW <= room) return count;
  return Math.max(0, Math.floor(room / TIGHT_ROW) - 1);
};

/** The sign of a dog that has been released. */
export const ReleaseSign = ({ size, color }: { size: number; color: string }) => (
  <MaterialCommunityIcons name="timer" size={size} color={color} />
);

const ReleaseMark = () => (
  <View style={styles.release}>
    <ReleaseSign size={14} color={colors.white} />
  </View>
);

type DogProps = { device: DeviceRecord; isReleased: boolean; onPress: () => void };

/**
 * The picture has the size of a control button, so the unfolded dogs line up with the rest of the
 * column.
 */
const Dog = ({ device, isReleased, onPress }: DogProps) => (
  <TouchableOpacity accessibilityRole="button" accessibilityLabel={device.name} onPress={onPress}>
    <TrackerPicture device={device} size={CONTROL_SIZE} />
    {isReleased && <ReleaseMark />}
  </TouchableOpacity>
);

/** The dogs button. It unfolds the dogs below, and a press on a dog moves the map there. */
export const DogDropdown = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const trackers = useAppSelector(listedTrackers$);
  const released = useAppSelector(state => state.devicesReducer.dogsOnRelease);
  const isListOpen = useAppSelector(state => state.hunterInfoReducer.dogsExtentedModal);
  const [isOpen, setIsOpen] = useState(false);
  const fitting = useFitting(trackers.length);
  // isOpen is local, so this callback is the way for outside code to fold up the dogs. It needs no
  // dependencies because it sets a fixed value.
  useEffect(() => {
    DogDropdownManager.close = () => setIsOpen(false);
  }, []);
  useBackToClose(() => setIsOpen(false), isOpen);

  const isReleased = ({ id }: DeviceRecord) => released.includes(id);
  // Folds up the column first, so that the dogs are not shown both there and in the full list.
  const openList = () => {
    setIsOpen(false);
    dispatch(setShowDogsExtendedModal(true));
  };
  // The order of the cases matters: a single dog never needs unfolding, and an open list must be
  // closed before anything new is opened.
  const press = () => {
    if (trackers.length === 1) {
      dispatch(goToTracker(trackers[0]));
      return;
    }
    if (isListOpen) {
      dispatch(closeOnMap('dogList'));
      return;
    }
    // Called without names, so no surface is excepted. If this also folds up the dogs, the toggle
    // below still works: it uses isOpen from this render, and the later of two state updates wins.
    dispatch(closeOnMapExcept());
    if (!isOpen) dispatch(logAction({ activityId: activity.dogDropdownOpened }));
    // With no room for even one dog, unfolding would show nothing but the "more" button, so the
    // press opens the full list at once.
    if (fitting === 0) openList();
    else setIsOpen(!isOpen);
  };

  // Below the hooks on purpose, since their number must not change when the first tracker arrives
  // or the last one goes.
  if (trackers.length === 0) return null;
  return (
    <>
      <ControlButton
        label={`${t('button.showOnMap')}: ${t('mapFilter.dogs')}`}
        icon={isListOpen ? 'close' : undefined}
        isLit={isListOpen}
        isExpanded={isOpen || isListOpen}
        onPress={press}
      >
        {!isListOpen && <images.DogWhite width={30} height={30} />}
        {!isOpen && !isListOpen && trackers.some(isReleased) && <ReleaseMark />}
      </ControlButton>
      {isOpen &&
        trackers
          .slice(0, fitting)
          .map(device => (
            <Dog
              key={device.id}
              device={device}
              isReleased={isReleased(device)}
              onPress={() => dispatch(goToTracker(device))}
            />
          ))}
      {isOpen && fitting < trackers.length && (
        <ControlButton isLit label={t('more')} icon="dots-horizontal" onPress={openList} />
      )}
    </>
  );
};

/**
 * The negative offsets let the mark stick out over the lower right edge of the round picture or
 * button, so it covers less of it.
 */
const styles = StyleSheet.create({
  release: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    padding: 3,
    borderRadius: 10,
    backgroundColor: colors.orange,
  },
});
