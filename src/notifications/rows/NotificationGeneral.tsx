/*
 * Shows a tracker's alarm with its texts, its attributes as labelled cards and, if it has a place,
 * a button to the map. Pressing the button moves the map, marks the place, logs the action and
 * closes the list, in that order. The kind of mark depends on the title of the alarm; some alarms
 * move the map without leaving a mark.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../components/Button';
import { Text } from '../../components/Text';
import { setGeofencePin, setOldBarking } from '../../devices/setters';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { closeUpOf, type Point } from '../../resources/utils/geometry';
import { useAppDispatch } from '../../store/hooks';
import type { Step } from '../../store/types';
import { noteAction } from '../actions';
import { alarmIn } from '../contents';
import type { RowProps } from '../list/row';
import type { NotificationRecord } from '../records';
import { setNotificationVisible } from '../setters';
import { Box } from './Box';
import { RowCard } from './RowCard';

/** Translation keys in the titles of alarms that get a pin on the map. */
const pinned: (string | undefined)[] = [
  'notification.geofence.titleEnter',
  'notification.geofence.titleExit',
  'notification.deviceStopped.title',
  'notification.huntingGround.title',
  'deviceAttributes.attr.speedAlarm',
];

const markOnMap =
  (notification: NotificationRecord, place: Point): Step =>
  dispatch => {
    // Barking is recognised by the notification's own title, compared word for word, while the
    // other alarms are recognised by the translation key in their contents. A change of either
    // wording must be followed here, or the mark stays away. An alarm that matches neither leaves
    // both marks in the store as they were.
    if (notification.title === 'Dog barks') dispatch(setOldBarking(closeUpOf(place)));
    else if (pinned.includes(alarmIn(notification).title))
      dispatch(setGeofencePin(closeUpOf(place)));
  };

/** A tracker's alarm, and every type of notification that has no row of its own. */
export const NotificationGeneral = (row: RowProps) => {
  const { data, onMapShow } = row;
  const { t, fromBackend } = useTranslation();
  const dispatch = useAppDispatch();
  // The defaults let the code below work with an alarm that has no details: no attributes give no
  // cards, and an empty description is filtered out of the lines.
  const { title = '', description = '', attributes = [], coords } = alarmIn(data);
  const showOnMap = (place: Point) => {
    onMapShow(place);
    dispatch(markOnMap(data, place));
    dispatch(noteAction('Show on map general'));
    dispatch(setNotificationVisible(false));
  };
  // The set shows a text once when the description repeats the body, and it keeps the keys of the
  // lines unique. With the body 'Rex stopped' and the description 'Rex stopped ' one line is left,
  // as the description is trimmed first. Empty texts are dropped.
  const lines = new Set([data.body, description.trim()].filter(Boolean));
  return (
    <RowCard
      row={row}
      title={data.title ?? fromBackend(title)}
      lines={[...lines].map(line => (
        <Text key={line} style={styles.line}>
          {line}
        </Text>
      ))}
    >
      {attributes.map(({ label, value }) => (
        <Box key={label} label={fromBackend(label)}>
          {value}
        </Box>
      ))}
      {coords?.latitude && coords.longitude ? (
        <Button onPress={() => showOnMap(coords)}>{t('button.showOnMap')}</Button>
      ) : null}
    </RowCard>
  );
};

const styles = StyleSheet.create({ line: { fontSize: 15, color: colors.brown } });
