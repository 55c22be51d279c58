/*
 * Shows the notifications that need little more than a text: a message with an optional link, a
 * low battery and the welcome. Each fills the shared row card with a heading, a text card and,
 * where there is somewhere to go, a button. Only the low battery takes its details from a function
 * in `contents`.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../components/Button';
import { followLink } from '../../components/followLink';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { useAppDispatch } from '../../store/hooks';
import { goTo, noteAction } from '../actions';
import { lowBatteryIn } from '../contents';
import type { RowProps } from '../list/row';
import { Box } from './Box';
import { RowCard } from './RowCard';

/** A message from the maker. */
export const NotificationInfo = (row: RowProps) => {
  // Title and body are shown as they came, without translation. The body is a plain string, so
  // `Box` gives it its own text style.
  const { title, body, data } = row.data;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // The link is a parameter because it is optional in the record. The button that calls this is
  // there only for a link that isn't empty, which is also why the cast below holds.
  const readMore = (link: string) => {
    followLink({ type: 'url', value: link });
    dispatch(noteAction('Open notification link'));
  };
  return (
    <RowCard row={row} title={title}>
      <Box>{body}</Box>
      {data.link ? (
        <Button onPress={() => readMore(data.link as string)}>{t('button.readMore')}</Button>
      ) : null}
    </RowCard>
  );
};

export const NotificationLowBattery = (row: RowProps) => {
  const { t } = useTranslation();
  // The device's name goes into the header lines, so it can be read while the row is folded; the
  // description shows only when the row is open. Without a name the header has just the title.
  const { deviceName, description = '' } = lowBatteryIn(row.data);
  return (
    <RowCard
      row={row}
      title={t('deviceAttributes.attr.lowBattery')}
      lines={deviceName ? <Text style={styles.line}>{deviceName}</Text> : null}
    >
      <Box>{description}</Box>
    </RowCard>
  );
};

/** Greets a new user and shows him the way to the guides. */
export const NotificationWelcome = (row: RowProps) => {
  // All the words here are the app's own translations; the notification's title and body are not
  // used.
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  return (
    <RowCard
      row={row}
      title={t('notification.welcome.title')}
      logo={<Picture source={pictures.AppLogo} style={styles.logo} />}
    >
      <Box>{t('notification.welcome.description1')}</Box>
      <Button onPress={() => dispatch(goTo('Guide'))}>{t('notification.welcome.toGuide')}</Button>
    </RowCard>
  );
};

const styles = StyleSheet.create({
  line: { fontSize: 15, color: colors.brown },
  logo: { width: 30, height: 30 },
});
