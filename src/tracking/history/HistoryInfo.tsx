/*
 * Puts the history together: the chosen span lives in `Content`, and a change of it loads the
 * route into the store and, for a dog, the releases of that day into local state. The route is
 * read back from the store and goes to the player and the statistics, which share one playback. A
 * change of span from the day row, the releases or the pickers takes the same way through
 * `change`. Leaving the app closes the panel through the store.
 */
import { type Ref, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAppState } from '../../components/AppStateProvider';
import { Text } from '../../components/Text';
import { getDogReleases, type ReleaseRecord } from '../../devices/releases';
import { MapSheet } from '../../map/MapSheet';
import type { PanelHandle } from '../../map/managers';
import { resumeMapRotation } from '../../map/setters';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { ShownRecord } from '../records';
import { setHistoryPanelStatus } from '../setters';
import { DayRow } from './DayRow';
import { loadHistory } from './loadHistory';
import { Pickers } from './Pickers';
import { Player, SpeedList } from './Player';
import { Releases } from './Releases';
import { Statistics } from './Statistics';
import { dayOf, earliestDay, type Span, wholeDay } from './span';
import { usePlayback } from './usePlayback';

/** Loads the route. Gives true until the latest request has ended, be it with an error. */
const useRoute = ({ id, user_id }: ShownRecord, span: Span) => {
  // `span` is compared by identity, both in the effect and in the result. The caller must keep the
  // same object from draw to draw, as `Content` does with its state; an equal but new one at each
  // draw would load without end.
  const dispatch = useAppDispatch();
  const [shown, setShown] = useState<Span>();
  const asked = useRef('');
  useEffect(() => {
    let isLatest = true;
    // The same hours can come as a new object, for instance when the shown day is picked again.
    // The text of the question reveals that, and `loadHistory` is told so through `isSame`.
    // `releaseId` isn't part of it, since it doesn't change which hours are asked for.
    const question = JSON.stringify([id, user_id, span.from, span.to]);
    const isSame = question === asked.current;
    asked.current = question;
    dispatch(loadHistory({ id, user_id }, span, isSame)).then(() => isLatest && setShown(span));
    return () => {
      isLatest = false;
    };
  }, [dispatch, id, user_id, span]);
  return shown !== span;
};

/**
 * One array for all empty results, so that they stay the same object from draw to draw.
 */
const noReleases: ReleaseRecord[] = [];

const useReleases = ({ id, user_id }: ShownRecord, day: string) => {
  const dispatch = useAppDispatch();
  const [found, setFound] = useState({ day: '', releases: noReleases });
  useEffect(() => {
    // Only a dog has releases: with a `user_id` the subject is a person, and without an `id` there
    // is nothing to ask for.
    if (!id || user_id) return;
    let isLatest = true;
    dispatch(getDogReleases(id, day)).then(releases => isLatest && setFound({ day, releases }));
    return () => {
      isLatest = false;
    };
  }, [dispatch, id, user_id, day]);
  // The answer is kept together with its day. After a change from the 3rd to the 2nd, `found.day`
  // is still the 3rd, so the list is empty until the new answer is there.
  return found.day === day ? found.releases : noReleases;
};

/** Closes the history when the app is no longer in front. After any closing the map may be turned again. */
const useLeaving = () => {
  const dispatch = useAppDispatch();
  const isSeen = useAppState() === 'active';
  useEffect(() => {
    if (!isSeen) dispatch(setHistoryPanelStatus(false));
  }, [dispatch, isSeen]);
  // Kept apart from the effect above, whose cleanup would also run whenever the app goes to the
  // back or returns.
  useEffect(
    () => () => {
      dispatch(resumeMapRotation());
    },
    [dispatch],
  );
};

/**
 * A component of its own, so that its hooks start loading only once there is a subject.
 */
const Content = ({ subject }: { subject: ShownRecord }) => {
  const { t } = useTranslation();
  const route = useAppSelector(({ hunterInfoReducer }) => hunterInfoReducer.historyData[0]);
  const created = useAppSelector(({ userReducer }) => userReducer.data.created_at);
  const [span, setSpan] = useState(() => wholeDay(new Date()));
  // One value for both lists, so that opening one closes the other. The player's `onSpeed(false)`
  // therefore closes the pickers, too.
  const [open, setOpen] = useState<'pickers' | 'speeds'>();
  const isLoading = useRoute(subject, span);
  const releases = useReleases(subject, dayOf(span.from));
  const playback = usePlayback();
  // `stop` alone stays the same from step to step, so that the row of days isn't drawn with each one.
  const { stop } = playback;
  // `route` is undefined while the store holds no history; the comparison then gives false.
  const hasRoute = route?.coords.length > 0;
  const earliest = earliestDay(created);

  // Stops the playback first, as its position belongs to the route that is about to be replaced.
  const change = (next: Span) => {
    stop();
    setSpan(next);
  };

  return (
    <View style={styles.panel}>
      <DayRow
        name={subject.name ?? t('notAvailable')}
        isChoosing={open === 'pickers'}
        onChoosing={isChoosing => setOpen(isChoosing ? 'pickers' : undefined)}
        onChange={change}
        {...{ span, earliest }}
      />
      {isLoading && <ActivityIndicator size="large" color={colors.yelow} style={styles.player} />}
      {!isLoading && !hasRoute && (
        <View style={styles.player}>
          <Text style={styles.empty}>{t('history.empty')}</Text>
        </View>
      )}
      {!isLoading && hasRoute && (
        <Player
          coords={route.coords}
          playback={playback}
          isChoosingSpeed={open === 'speeds'}
          onSpeed={isChoosing => setOpen(isChoosing ? 'speeds' : undefined)}
        />
      )}
      <View style={styles.body}>
        {releases.length > 0 && <Releases onChange={change} {...{ releases, span }} />}
        {open === 'speeds' && <SpeedList onChoose={() => setOpen(undefined)} />}
        {open === 'pickers' && <Pickers onChange={change} {...{ span, earliest }} />}
        {hasRoute && (
          <Statistics
            route={route}
            position={playback.position}
            isPerson={Boolean(subject.user_id)}
          />
        )}
      </View>
    </View>
  );
};

/**
 * Heights of the sheet in points: the player alone, with the dog's releases, and with everything.
 */
const stops = [162, 226, 450];

type Props = { innerRef?: Ref<PanelHandle> };

/**
 * The sheet of the history: where a dog, vehicle or person was on a day, played back on the map.
 */
const HistoryInfo = ({ innerRef }: Props) => {
  const dispatch = useAppDispatch();
  const subject = useAppSelector(({ hunterInfoReducer }) => hunterInfoReducer.hunterData);
  useLeaving();
  return (
    <MapSheet
      innerRef={innerRef}
      stops={stops}
      opensAt={1}
      isPulledByHandle
      onClose={() => dispatch(setHistoryPanelStatus(false))}
    >
      {subject && <Content subject={subject} />}
    </MapSheet>
  );
};

/**
 * `player` gives the spinner and the message for an empty day the same height, so that the body
 * below doesn't jump when one follows the other.
 */
const styles = StyleSheet.create({
  panel: { gap: 4 },
  player: { height: 86, justifyContent: 'center' },
  empty: {
    paddingHorizontal: 16,
    fontSize: 17,
    lineHeight: 23,
    textAlign: 'center',
    color: colors.brown,
  },
  body: { gap: 8, paddingHorizontal: 16, paddingTop: 6 },
});

export default HistoryInfo;
