import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useNavigation } from '@react-navigation/native';
import { memo, type PropsWithChildren, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { dayjs } from '../../resources/dates';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { INTERVALS, useInterval } from '../../resources/intervals';
import { useAppDispatch } from '../../store/hooks';
import { setDeviceInfo } from '../../tracking/setters';
import { DOVRA } from '../models';
import { leavePanel } from '../panel/leavePanel';
import type { DeviceRecord } from '../records';
import { sayUnlocated } from '../sayUnlocated';
import { setActiveDevice } from '../setters';
import { CardPortrait } from './CardPortrait';

const FRESH_MINUTES = 10;

/**
 * When a position was taken, as "5 minutes ago", and whether that is recent. The text is kept up to
 * date while the list is on the screen.
 */
const useFixAge = (fixTime?: string) => {
  const { t } = useTranslation();
  const [now, setNow] = useState(Date.now);
  useInterval(() => setNow(Date.now()), INTERVALS.minute);
  const fix = dayjs.utc(fixTime ?? null);
  if (!fix.isValid()) return { text: t('notAvailable'), isFresh: false };
  // `now` is only renewed now and then, so a new fix may be later.
  const moment = Math.max(now, fix.valueOf());
  return { text: fix.from(moment), isFresh: dayjs(moment).diff(fix, 'minute') < FRESH_MINUTES };
};

type RowProps = PropsWithChildren<{ label: string; onPress: () => void }>;

const CardRow = ({ label, onPress, children }: RowProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    style={[styles.card, styles.row]}
    onPress={onPress}
  >
    <View style={styles.disc}>{children}</View>
    <Text style={styles.rowLabel}>{label}</Text>
  </Pressable>
);

type Props = {
  data: DeviceRecord;
  /** The id of the tracker whose card is open; 0 when none is. */
  activeDeviceId?: number;
  /** Called with the id of the tracker whose card is to open, or with 0 to close this card. */
  onPress: (deviceId: number) => void;
  /** Called only for a device with a position. */
  onShowOnMap: (device: DeviceRecord) => void;
};

const CardActions = ({ data, onShowOnMap }: Pick<Props, 'data' | 'onShowOnMap'>) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { navigate } = useNavigation();
  const { id, model, myDevice, position } = data;
  const payload = JSON.stringify({ deviceId: id });

  const showOnMap = () => {
    dispatch(logAction({ activityId: activity.deviceCardOnMap, payload }));
    // Trackers without a fix send zeros.
    if (position?.latitude && position.longitude) onShowOnMap(data);
    else sayUnlocated(data);
  };
  const openProfile = () => {
    dispatch(setActiveDevice(data));
    if (myDevice) {
      dispatch(leavePanel());
      navigate('DeviceSettings');
    } else {
      dispatch(setDeviceInfo(data));
      navigate('DeviceInfo');
    }
    dispatch(logAction({ activityId: activity.deviceCardProfile, payload }));
  };

  return (
    <>
      <CardRow label={t('deviceList.showOnMap')} onPress={showOnMap}>
        <MaterialCommunityIcons name="map-outline" size={20} color={colors.white} />
      </CardRow>
      {model !== DOVRA && (
        <CardRow
          label={t(myDevice ? 'deviceList.profileSettings' : 'viewProfile')}
          onPress={openProfile}
        >
          {myDevice ? (
            <MaterialCommunityIcons name="cog" size={20} color={colors.white} />
          ) : (
            <images.DogWhite width={22} height={22} />
          )}
        </CardRow>
      )}
    </>
  );
};

const useOrigin = ({ model, uniqueId, myDevice, owner }: DeviceRecord) => {
  const { t } = useTranslation();
  if (!myDevice) return `${t('deviceList.owner')}: ${owner?.account || ' - '}`;
  return uniqueId && model !== 'Garmin' ? `IMEI: ${uniqueId}` : undefined;
};

/** One tracker of the device list; a press uncovers what can be done with it. */
export const DeviceDrop = memo(({ data, activeDeviceId = 0, onPress, onShowOnMap }: Props) => {
  const { id, name, model, position } = data;
  const isOpen = activeDeviceId === id;
  const { text, isFresh } = useFixAge(position?.fixTime);
  const origin = useOrigin(data);
  return (
    <View style={[styles.block, !isOpen && activeDeviceId !== 0 && { opacity: 0.45 }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={[name, text, origin, model].filter(Boolean).join(', ')}
        aria-expanded={isOpen}
        style={[styles.card, styles.head]}
        onPress={() => onPress(isOpen ? 0 : id)}
      >
        <CardPortrait device={data} isFresh={isFresh} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text style={styles.age}>{text}</Text>
          {origin && <Text style={styles.detail}>{origin}</Text>}
          <Text style={styles.detail}>{model}</Text>
        </View>
        <MaterialCommunityIcons
          name={isOpen ? 'chevron-up' : 'chevron-down'}
          size={28}
          color={colors.grey}
        />
      </Pressable>
      {isOpen && <CardActions {...{ data, onShowOnMap }} />}
    </View>
  );
});

const styles = StyleSheet.create({
  block: { gap: 12, marginHorizontal: 13, marginBottom: 12 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 10,
    backgroundColor: colors.white,
    boxShadow: '0 1px 5px rgba(64,61,57,0.12)',
  },
  // The padding is smaller on the right, as the arrow has some room of its own: on the smallest
  // phones an IMEI just fits.
  head: { gap: 14, paddingVertical: 12, paddingLeft: 14, paddingRight: 4 },
  texts: { flex: 1, gap: 2 },
  name: { fontFamily: 'Roboto-Bold', fontSize: 18, color: colors.brown },
  age: { fontSize: 16, color: colors.brown },
  detail: { fontSize: 14, color: colors.textLight },
  row: { gap: 14, minHeight: 56, paddingHorizontal: 16 },
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
  rowLabel: { fontFamily: 'Roboto-Medium', fontSize: 17, color: colors.brown },
});
