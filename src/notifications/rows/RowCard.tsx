import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { EndButton } from '../../components/form/BigButton';
import { RowPress } from '../../components/RowPress';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useTimezoneServerFromNow } from '../../resources/timezones';
import type { RowProps } from '../list/row';

type TitleProps = { title?: string; viewed?: number };

/** The title, which is black until the notification has been opened. */
export const NotificationTitle = ({ title, viewed }: TitleProps) => (
  <Text style={[styles.title, viewed === 0 && { color: colors.black }]}>{title}</Text>
);

type Props = {
  row: RowProps;
  title?: string;
  /** Further lines under the title. */
  lines?: ReactNode;
  /** Shown in place of the time. */
  logo?: ReactNode;
  /** Shown while the row is open, above the button that dismisses the notification. */
  children?: ReactNode;
};

/** What all rows share: a card that opens, and the button that dismisses the notification. */
export const RowCard = ({ row, title, lines, logo, children }: Props) => {
  const { data, active, isFirst, isLast } = row;
  const { t } = useTranslation();
  const time = useTimezoneServerFromNow(data.timestamp);
  const corners = [isFirst && styles.first, isLast && !active && styles.last];
  return (
    <View>
      <ShadowWrapper viewStyle={[styles.round, corners]}>
        <RowPress
          accessibilityLabel={title}
          aria-expanded={active}
          onPress={() => row.onPress(active ? 0 : data.id)}
          style={[styles.header, styles.round, corners]}
        >
          {logo}
          <View style={styles.texts}>
            {!logo && time ? <Text style={styles.time}>{time}</Text> : null}
            <NotificationTitle title={title} viewed={data.viewed} />
            {lines}
          </View>
          <SimpleLineIcons
            name={active ? 'arrow-up' : 'arrow-down'}
            size={18}
            color={colors.grey}
          />
        </RowPress>
      </ShadowWrapper>
      {active && (
        <View style={styles.content}>
          {children}
          <EndButton withShadow onPress={() => row.onDismiss(data)}>
            {t('button.dismiss')}
          </EndButton>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  round: { borderRadius: 10 },
  // The first and the last row have the round corners of the list.
  first: { borderTopLeftRadius: 18, borderTopRightRadius: 18 },
  last: { borderBottomLeftRadius: 18, borderBottomRightRadius: 18 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 58,
    padding: 10,
    backgroundColor: colors.white,
  },
  texts: { flex: 1, gap: 2 },
  time: { fontSize: 12, color: '#3c3c3c' },
  title: { fontFamily: 'Roboto-Bold', fontSize: 16, color: '#666666' },
  content: { gap: 15, paddingVertical: 15 },
});
