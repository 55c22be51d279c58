/*
 * Lets the user choose how long a trail is drawn, clear it and pick its colour. Trails of people
 * and of trackers live in two store slices with different keys and setters, so `keeperOf` first
 * picks the matching description and the rest of the code works on that alone. A choice goes to
 * the store at once, then to the backend if the entry allows it, and is logged. `useTrail` reads
 * the result back for display.
 */
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { type ActivityId, activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import type { ShownRecord } from '../../tracking/records';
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
import { isPerson, mayChange } from './entry';

/**
 * Where the store keeps how a trail is drawn: `trackers` for dogs and vehicles, `people` for
 * hunters.
 */
const trackers = {
  slice: 'devicesReducer',
  // A record without an id falls under key 0, so the setters and the lookup in `useTrail` still
  // agree on one key.
  id: ({ id = 0 }: ShownRecord) => id,
  idName: 'deviceId',
  setDuration: setDeviceTrailDuration,
  setReset: setDeviceResetTrailDuration,
  setColor: setDeviceTrailColor,
} as const;

/**
 * It has the same members as `trackers`, so callers needn't know which one they hold. The key is
 * `user_id`, not `id`, because a hunter's record may carry both with different values.
 */
const people = {
  slice: 'hunterInfoReducer',
  id: ({ user_id = 0 }: ShownRecord) => user_id,
  idName: 'userId',
  setDuration: setHunterTrailDuration,
  setReset: setRestHunterTrailDuration,
  setColor: setHunterTrailColor,
} as const;

/**
 * Reading and writing must both go through here, or a choice would be stored in one slice and
 * looked up in the other.
 */
const keeperOf = (entry: ShownRecord) => (isPerson(entry) ? people : trackers);

/**
 * The name of the id in the payload depends on the keeper: a length of 3600 for tracker 7 is
 * logged as {"deviceId":7,"value":3600}, for hunter 7 with `userId` instead.
 */
const logChoice = (entry: ShownRecord, activityId: ActivityId, choice: object): Step<unknown> => {
  const { id, idName } = keeperOf(entry);
  return logAction({ activityId, payload: JSON.stringify({ [idName]: id(entry), ...choice }) });
};

/**
 * Sends the backend how a trail is drawn, for the user's other phones and the next start. What he
 * chooses for others' trails stays on this phone.
 */
const keep =
  (entry: ShownRecord, change: Parameters<typeof updateDeviceTrails>[2]): Step =>
  dispatch => {
    const id = keeperOf(entry).id(entry);
    // The user's own entry is tested first, as its id is a user id and has to be sent as 'user'.
    // An entry that is neither his own nor his to change sends nothing.
    if (entry.isMy) dispatch(updateDeviceTrails('user', id, change));
    else if (mayChange(entry)) dispatch(updateDeviceTrails('device', id, change));
  };

const chooseLength =
  (entry: ShownRecord, value: number): Step =>
  dispatch => {
    const { id, setDuration } = keeperOf(entry);
    // The store is set before anything is sent, so the new length shows without waiting for the
    // network.
    dispatch(setDuration(id(entry), value));
    dispatch(keep(entry, { trail_duration: value }));
    dispatch(getDevicesCombined());
    dispatch(logChoice(entry, activity.trailLengthChanged, { value }));
  };

const reset =
  (entry: ShownRecord, value: number): Step =>
  dispatch => {
    const { id, setReset } = keeperOf(entry);
    // The value is in seconds and the clock in milliseconds, hence the factor 1000. A value of
    // 3600 chosen at 12:00 UTC stores 13:00 UTC as the end. Nothing but the log entry is sent for
    // a reset.
    dispatch(setReset(id(entry), value, new Date(Date.now() + value * 1000).toISOString()));
    // A reset is logged under the same activity as a new length. The extra `reset` field tells the
    // two apart.
    dispatch(logChoice(entry, activity.trailLengthChanged, { value, reset: value }));
  };

const chooseColor =
  (entry: ShownRecord, color: string): Step =>
  dispatch => {
    const { id, setColor } = keeperOf(entry);
    dispatch(setColor(id(entry), color));
    dispatch(keep(entry, { trail_color: color }));
    dispatch(logChoice(entry, activity.trailColourChanged, { color }));
  };

/**
 * How a trail is drawn: as was chosen on this phone. Until then a person's own choice counts, but
 * not that of a tracker's owner, for this phone may not draw the trail that he has chosen.
 */
const useTrail = (entry: ShownRecord) => {
  const { slice, id } = keeperOf(entry);
  const key = id(entry);
  // For a tracker this yields an empty object, so neither of the owner's values can reach the
  // fallbacks below.
  const { trail_duration, trail_color } = (isPerson(entry) && entry.data) || {};
  // The selector builds a new object on each run, so without `shallowEqual` every store change
  // would draw the settings again. The `??` lets a chosen 0 stand: with 0 on this phone and 3600
  // in the person's data, the duration is 0.
  return useAppSelector(state => {
    const { trailDurations, trailColors, trailResetDurations } = state[slice];
    return {
      duration: trailDurations[key] ?? trail_duration ?? 0,
      color: trailColors[key] ?? trail_color,
      cleared: trailResetDurations[key],
    };
  }, shallowEqual);
};

export const TrailSettings = ({ entry }: { entry: ShownRecord }) => {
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
