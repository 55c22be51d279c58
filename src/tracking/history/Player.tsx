/*
 * Steers the playback of a loaded route by a slider, a button and a choice of speed. Position and
 * movement belong to the `playback` that the parent passes in, while the speed lies in the store,
 * where `SpeedList` writes it and `useSpeed` reads it. The parent also decides whether the list of
 * speeds is open and draws it elsewhere in the sheet, so `Player` only reports the wish.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useBottomSheet } from '@gorhom/bottom-sheet';
import { Pressable, StyleSheet, View } from 'react-native';
import { FittedText } from '../../components/FittedText';
import { RoundButton } from '../../components/RoundButton';
import { Text } from '../../components/Text';
import { Slider } from '../../platform/Slider';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { HistoryPoint } from '../records';
import { setHistoryMotionSpeed } from '../setters';
import { pointClock } from './span';
import type { Playback } from './usePlayback';

/** Milliseconds a step. */
const speeds = { '8x': 125, '6x': 166, '4x': 250, '2x': 500, '1x': 1000 };

/** The width of a slider's thumb in points, as an average of the phones. */
const THUMB = 24;

const useSpeed = () => {
  const pace = useAppSelector(({ hunterInfoReducer }) => hunterInfoReducer.historyMotionSpeed);
  // The store holds the milliseconds and not the label, so the label is looked up backwards: 250
  // gives "4x". A pace that is missing from the table counts as "1x".
  return Object.entries(speeds).find(([, step]) => step === pace)?.[0] ?? '1x';
};

type SpeedListProps = { onChoose: () => void };

export const SpeedList = ({ onChoose }: SpeedListProps) => {
  const dispatch = useAppDispatch();
  const speed = useSpeed();
  return (
    <View style={styles.list}>
      {Object.entries(speeds).map(([label, pace]) => (
        <Pressable
          key={label}
          accessibilityRole="radio"
          accessibilityLabel={label}
          aria-checked={label === speed}
          style={styles.speed}
          onPress={() => {
            // Stores the pace before `onChoose` lets the parent close the list.
            dispatch(setHistoryMotionSpeed(pace));
            onChoose();
          }}
        >
          <Text style={styles.speedText}>{label}</Text>
          {label === speed && (
            <MaterialCommunityIcons name="check" size={24} color={colors.yelow} />
          )}
        </Pressable>
      ))}
    </View>
  );
};

type Props = {
  /**
   * Must hold at least one point, and `playback.last` must be an index in it, for the times at
   * both ends are read without a check. `HistoryInfo` draws the player only for a route with
   * points.
   */
  coords: HistoryPoint[];
  playback: Playback;
  isChoosingSpeed: boolean;
  onSpeed: (isChoosing: boolean) => void;
};

/** Plays the route back. */
export const Player = ({ coords, playback, isChoosingSpeed, onSpeed }: Props) => {
  const { t } = useTranslation();
  const { collapse, expand } = useBottomSheet();
  const speed = useSpeed();
  const { position, last, isPlaying, stop } = playback;
  /** The playback stands at its end. */
  const isOver = !isPlaying && !playback.canPlay;
  const choice = `${t('speed')} (${speed})`;
  // The position may lie outside the points, so this one is read with care, unlike the two ends
  // below.
  const now = pointClock(coords[position]?.time);

  // Closes an open list in both cases. Only a start lowers the sheet to its lowest stop, which
  // leaves the map in view; a pause leaves the sheet where it is.
  const turn = () => {
    onSpeed(false);
    if (isPlaying) return stop();
    collapse();
    playback.play();
  };

  // The time above the slider moves with the thumb: position 30 of 120 puts it at 25%. A route
  // with a single point has `last` 0, and dividing by 1 instead gives 0% and not NaN. The label
  // lets touches through to the slider. Taking hold of the thumb stops the playback, which would
  // otherwise go on stepping during the drag.
  return (
    <View style={styles.player}>
      <View pointerEvents="none" style={styles.scale}>
        <Text style={[styles.now, { left: `${(100 * position) / (last || 1)}%` }]}>{now}</Text>
      </View>
      <Slider
        label={t('positionTime')}
        valueText={now}
        color={colors.yelow}
        value={position}
        from={0}
        to={last}
        onStart={stop}
        onChange={playback.drag}
      />
      <View style={styles.row}>
        <Text style={styles.time}>{pointClock(coords[0].time)}</Text>
        <RoundButton
          label={t(isPlaying ? 'history.pause' : 'history.play')}
          size={48}
          disabled={isOver}
          style={isOver && { opacity: 0.5 }}
          onPress={turn}
        >
          <MaterialCommunityIcons
            name={isPlaying ? 'pause' : 'play'}
            size={32}
            color={colors.white}
          />
        </RoundButton>
        <Pressable
          accessibilityRole="button"
          aria-expanded={isChoosingSpeed}
          style={styles.toggle}
          onPress={() => {
            // The speeds appear further down in the sheet, out of sight while it is low.
            expand();
            onSpeed(!isChoosingSpeed);
          }}
        >
          <FittedText style={styles.toggleText}>{choice}</FittedText>
        </Pressable>
        <Text style={[styles.time, styles.end]}>{pointClock(coords[last].time)}</Text>
      </View>
    </View>
  );
};

/**
 * `scale` starts 16 + 12 = 28 points from either edge, the padding of the player and half a thumb.
 * `now` is 50 wide and pulled back by 25, so its middle stands at the percentage and not its left
 * edge.
 */
const styles = StyleSheet.create({
  player: { paddingHorizontal: 16 },
  /** As wide as the way that the middle of the thumb can go. */
  scale: { position: 'absolute', top: -5, left: 16 + THUMB / 2, right: 16 + THUMB / 2 },
  now: {
    position: 'absolute',
    width: 50,
    marginLeft: -25,
    textAlign: 'center',
    fontFamily: 'Roboto-Medium',
    fontSize: 13,
    color: colors.brown,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: -6 },
  time: { flex: 1, minWidth: 42, fontSize: 15, color: colors.brown },
  end: { textAlign: 'right' },
  toggle: {
    flex: 4,
    maxWidth: 170,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 22,
    backgroundColor: colors.white,
  },
  toggleText: { fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.brown },
  list: { borderRadius: 12, backgroundColor: colors.white },
  speed: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 18,
  },
  speedText: { fontSize: 17, color: colors.brown },
});
