/*
 * Shows the user's trackers in sections and keeps one card at a time active. The sections come
 * from the store through `devicesSections$`; `load` dispatches `getDevicesCombined` and serves
 * both `useFresh` and the list itself. A press on a card stores its id, which is handed to every
 * card, and then scrolls to that card. The other callback of a card leaves the screen first and
 * dispatches the tracker for the map afterwards.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { type SectionList, StyleSheet, View } from 'react-native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { BigButton } from '../../components/form/BigButton';
import { LinkSetting } from '../../components/LinkSetting';
import { SectionedList } from '../../components/List';
import { ScreenFrame } from '../../components/ScreenFrame';
import { Text } from '../../components/Text';
import { useFresh } from '../../components/useFresh';
import { showTracker } from '../../map/showOnMap';
import { useRedrawMarkers } from '../../map/useRedrawMarkers';
import { onBackKey } from '../../platform/backKey';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { INTERVALS } from '../../resources/intervals';
import { useFn } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getDevicesCombined } from '../actions';
import { DeviceDrop } from '../list/DeviceDrop';
import type { DeviceRecord } from '../records';
import { devicesSections$ } from '../selectors';

/** From here on the phone's back key leads to the map, also from the screens that open over the list. */
const useBackToMap = () => {
  const { navigate } = useNavigation();
  const leave = useFn(() => navigate('Map'));
  // The arrow returns what `onBackKey` gives back, so React runs that as the cleanup when the
  // screen unmounts or `leave` changes. Without it the handler would outlive the screen.
  useEffect(
    () =>
      onBackKey(() => {
        leave();
        return true;
      }),
    [leave],
  );
};

const AddButton = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const add = () => {
    navigate('RegisterDevice');
    dispatch(logAction({ activityId: activity.addDevicePressed }));
  };
  return (
    <View style={styles.add}>
      <BigButton onPress={add}>{t('deviceList.addDevice')}</BigButton>
    </View>
  );
};

/** The buttons of the last card need this long to appear: only then is there room to scroll. */
const OPENING_MS = 100;

/** Points above the card, clear of the screen's round corners. */
const ROOM_ABOVE = 16;

const DevicesList = () => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const sections = useAppSelector(devicesSections$);
  const list = useRef<SectionList<DeviceRecord, (typeof sections)[number]>>(null);
  // Starts at 0 and then holds the id that a card last passed to `press`.
  const [activeDeviceId, setActiveDeviceId] = useState(0);
  const load = () => dispatch(getDevicesCombined());
  useFresh(load, INTERVALS.extraLong);
  useBackToMap();
  useRedrawMarkers();

  const showOnMap = useFn((device: DeviceRecord) => {
    goBack();
    dispatch(showTracker(device));
  });

  const press = useFn((deviceId: number) => {
    setActiveDeviceId(deviceId);
    // The id has become active by now even if no section holds it. `findIndex` then gives -1 and
    // there is nothing to scroll to.
    const sectionIndex = sections.findIndex(({ data }) => data.some(({ id }) => id === deviceId));
    if (sectionIndex < 0) return;
    const { data } = sections[sectionIndex];
    // For the second device of the third section, `index` is 1 and the place below is sectionIndex
    // 2, itemIndex 2, as item 0 is the heading.
    const index = data.findIndex(({ id }) => id === deviceId);
    const isLast = sectionIndex === sections.length - 1 && index === data.length - 1;
    // The heading counts as the first item.
    const place = { sectionIndex, itemIndex: index + 1, viewOffset: ROOM_ABOVE };
    // The ref is read only when the timer fires. If the list is gone by then, it is null and
    // nothing happens.
    const scroll = () => list.current?.scrollToLocation(place);
    // Even a delay of 0 puts the scroll off until this handler has returned. With sections of 3, 2
    // and 1 devices, only the sixth card waits the 100 ms.
    setTimeout(scroll, isLast ? OPENING_MS : 0);
  });

  // A section's title is also the end of its text key, as in `deviceList.sharedDevices`. The
  // section `myDevices` draws no heading, yet its empty heading still counts as item 0 when
  // scrolling.
  return (
    <ScreenFrame bgFill title={t('deviceList.title')}>
      <SectionedList
        ref={list}
        sections={sections}
        contentContainerStyle={styles.list}
        load={load}
        ListHeaderComponent={AddButton}
        renderSectionHeader={({ section: { title } }) =>
          title === 'myDevices' ? null : (
            <Text accessibilityRole="header" style={styles.heading}>
              {t(`deviceList.${title}`)}
            </Text>
          )
        }
        renderItem={({ item }) => (
          <DeviceDrop data={item} onPress={press} onShowOnMap={showOnMap} {...{ activeDeviceId }} />
        )}
        ListFooterComponent={
          <View style={styles.watch}>
            <LinkSetting type="screen" label={t('garmin.start')} value="CIQScreen" />
          </View>
        }
      />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  list: { paddingTop: 20, paddingBottom: 30 },
  add: { marginHorizontal: 13, marginBottom: 20 },
  heading: { fontSize: 13, color: colors.textLight, marginHorizontal: 17, marginVertical: 8 },
  watch: { marginTop: 8, marginHorizontal: 13 },
});

export default DevicesList;
