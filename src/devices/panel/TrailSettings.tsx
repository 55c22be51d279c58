import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import type { HunterData } from '../../tracking/records';
import {
  setHunterTrailColor,
  setHunterTrailDuration,
  setRestHunterTrailDuration,
} from '../../tracking/setters';
import { getDevicesCombined, updateDeviceTrails } from '../actions';
import { TrailColorSelect } from '../components/TrailColorSelect';
import { TrailTimeSlot } from '../components/TrailTimeSlot';
import {
  setDeviceResetTrailDuration,
  setDeviceTrailColor,
  setDeviceTrailDuration,
} from '../setters';
import { isPerson } from './entry';
import type { SectionProps } from './Sections';

/** People's trails are kept by the hunter-info slice under their account, trackers' by the other. */
const placeOf = (entry: HunterData) => {
  const { id = 0, user_id = 0 } = entry;
  return isPerson(entry)
    ? ({
        id: user_id,
        slice: 'hunterInfoReducer',
        named: { userId: user_id },
        setDuration: setHunterTrailDuration,
        setReset: setRestHunterTrailDuration,
        setColor: setHunterTrailColor,
      } as const)
    : ({
        id,
        slice: 'devicesReducer',
        named: { deviceId: id },
        setDuration: setDeviceTrailDuration,
        setReset: setDeviceResetTrailDuration,
        setColor: setDeviceTrailColor,
      } as const);
};

const record = (activityId: 81 | 82, payload: object) =>
  logAction({ activityId, payload: JSON.stringify(payload) });

const chooseLength =
  (entry: HunterData, value: number): Step =>
  dispatch => {
    const { id, named, setDuration } = placeOf(entry);
    dispatch(setDuration(id, value));
    if (entry.isMy) dispatch(updateDeviceTrails('user', id, { trail_duration: value }));
    dispatch(getDevicesCombined());
    dispatch(record(activity.trailLengthChanged, { ...named, value }));
  };

const reset =
  (entry: HunterData, value: number): Step =>
  dispatch => {
    const { id, named, setReset } = placeOf(entry);
    dispatch(setReset(id, value, new Date(Date.now() + value * 1000).toISOString()));
    dispatch(record(activity.trailLengthChanged, { ...named, value, reset: value }));
  };

const chooseColor =
  (entry: HunterData, color: string): Step =>
  dispatch => {
    const { id, named, setColor } = placeOf(entry);
    dispatch(setColor(id, color));
    if (entry.isMy) dispatch(updateDeviceTrails('user', id, { trail_color: color }));
    dispatch(record(activity.trailColourChanged, { ...named, color }));
  };

/** How the trail is drawn: what was chosen on this phone, else what is known of its owner's choice. */
const useTrail = (entry: HunterData) => {
  const { id, slice } = placeOf(entry);
  const { trail_duration, trail_color } = entry.data ?? {};
  return useAppSelector(state => {
    const { trailDurations, trailColors, trailResetDurations } = state[slice];
    return {
      duration: trailDurations[id] ?? trail_duration,
      color: trailColors[id] ?? trail_color,
      cleared: trailResetDurations[id],
    };
  }, shallowEqual);
};

export const TrailSettings = ({ entry }: SectionProps) => {
  const dispatch = useAppDispatch();
  const { t } = useTranslation();
  const { duration, color, cleared } = useTrail(entry);
  return (
    <View style={styles.list}>
      <Text style={styles.label}>{t('trailLength')}</Text>
      <TrailTimeSlot
        value={duration}
        reset={cleared}
        onPress={seconds => dispatch(chooseLength(entry, seconds))}
        onResetPress={seconds => dispatch(reset(entry, seconds))}
      />
      <Text style={styles.label}>{t('trailColor')}</Text>
      <TrailColorSelect value={color} onPress={chosen => dispatch(chooseColor(entry, chosen))} />
    </View>
  );
};

const styles = StyleSheet.create({
  list: { gap: 8 },
  label: { fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.brown },
});
