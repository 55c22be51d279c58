/*
 * Shows the user's hunts as a calendar with a pager, or as a list of planned or finished ones, and
 * starts the planning of a new one. The view, the selected day and the page are held in
 * `HuntsScreen`, so they outlast a change of view. Presses on a day, hunts that begin and hunts
 * that disappear all move the pager through `show`, which keeps `page` and the pager together. The
 * screen also takes in links to public hunts and keeps hunts, teams and invitations fresh.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { BottomNavigation } from '../../components/BottomNavigation';
import { column } from '../../components/column';
import { BigButton } from '../../components/form/BigButton';
import { InboxButton } from '../../components/InboxButton';
import { List } from '../../components/List';
import type { PagerHandle } from '../../components/Pager';
import { QrCodeButton } from '../../components/QrCodeButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { useFresh } from '../../components/useFresh';
import { joinByCode } from '../../contacts/scanner/joinByCode';
import { useRedrawMarkers } from '../../map/useRedrawMarkers';
import { dayjs } from '../../resources/dates';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { INTERVALS } from '../../resources/intervals';
import { useParams } from '../../resources/navigation';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { getSharedTeams, getTeams } from '../../teams/actions';
import { getHuntInvites, getHunts } from '../actions';
import { dayOf } from '../list/getMarkedDates';
import { HuntCalendar } from '../list/HuntCalendar';
import { HuntEntry } from '../list/HuntEntry';
import type { HuntRecord } from '../records';
import { finishedHunts$, plannedHunts$ } from '../selectors';

/**
 * The order here is that of the buttons at the bottom. `as const` keeps the names as literals,
 * which `ViewName` is built from.
 */
const views = [
  { name: 'calendar', label: 'huntsFilter.calendar', image: images.NavCalendarGrey },
  { name: 'planned', label: 'huntsFilter.planned', image: images.NavListGrey },
  { name: 'finished', label: 'huntsFilter.finished', image: images.NavCheckBoxGrey },
] as const;

/**
 * Comes out as 'calendar', 'planned' or 'finished'. A view added above joins this type, but the
 * screen would list finished hunts for it until it gets a branch of its own.
 */
type ViewName = (typeof views)[number]['name'];

const HeaderButtons = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const { length } = useAppSelector(state => state.huntReducer.invites);
  return (
    <View style={styles.header}>
      <QrCodeButton
        linkScreen="HuntsScreen"
        onPress={() => navigate('QrCodeScanner', { linkScreen: 'HuntsScreen', showInput: true })}
      />
      <InboxButton
        label={t('huntInvites.title')}
        count={length}
        load={() => dispatch(getHuntInvites())}
        every={INTERVALS.long}
        onPress={() => navigate('HuntInvites')}
      />
    </View>
  );
};

/** A link may start the app with an old session, which a read renews and a join doesn't. */
const joinByLink =
  (id: string): Step =>
  async dispatch => {
    // Awaited, because the join must not set out before the read has ended.
    await dispatch(getHunts());
    await dispatch(joinByCode({ type: 'hunt_public', id }));
  };

/** A link to a public hunt opens this screen with the hunt's number. */
const useLink = () => {
  const { setParams } = useNavigation();
  const dispatch = useAppDispatch();
  useOnChange(useParams<'HuntsScreen'>().id, id => {
    // Clearing the parameter changes the watched value once more, and this check ends that second
    // run.
    if (!id) return;
    // Without this, whoever comes back to this screen would join again.
    setParams({ id: undefined });
    // `id` is the callback's own argument, so clearing the parameter just before doesn't lose it.
    dispatch(joinByLink(id));
  });
};

const HuntsScreen = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const planned = useAppSelector(plannedHunts$);
  const finished = useAppSelector(finishedHunts$);
  const [view, setView] = useState<ViewName>('calendar');
  const [selectedDay, setSelectedDay] = useState<string>();
  const [page, setPage] = useState(0);
  const pager = useRef<PagerHandle>(null);
  const list = useRef<FlatList<HuntRecord>>(null);
  const load = () => dispatch(getHunts());
  useLink();
  useRedrawMarkers();
  useFresh(load, INTERVALS.long);
  useFresh(() => {
    dispatch(getTeams());
    dispatch(getSharedTeams());
  });

  // Sets the state and moves the pager in one go. When a list is shown instead of the calendar
  // there is no pager, and only `page` changes, ready for the return to the calendar.
  const show = (index: number) => {
    setPage(index);
    pager.current?.scrollTo(index);
  };
  // Keeps `page` within the planned hunts when some disappear: on page 4 of five hunts, a drop to
  // four makes 4 >= 4 true and shows page 3. With none left there is no page to go to, so nothing
  // is done.
  useOnChange(planned.length, count => {
    if (count > 0 && page >= count) show(count - 1);
  });
  const plan = () => {
    // Without a selected day this passes undefined, and the logged payload is then just `{}`,
    // since JSON leaves such fields out.
    navigate('HuntCreate', { selectedDate: selectedDay });
    const payload = JSON.stringify({ selectedDate: selectedDay });
    dispatch(logAction({ activityId: activity.planHuntPressed, payload }));
  };
  /** A press on a past day selects today. */
  const handleDatePress = (day: string) => {
    const today = dayjs().format('YYYY-MM-DD');
    // Plain string comparison is enough, because year, month and day stand in that order with
    // fixed widths.
    const meant = day > today ? day : today;
    // A second press on the selected day clears it. The test uses the pressed day and not `meant`:
    // with today selected, a press on a past day gives today again and doesn't clear it.
    setSelectedDay(day === selectedDay ? undefined : meant);
    // Searches for the pressed day itself, so a past day still finds its hunts although today gets
    // selected. The index in `planned` serves as the page number, so the pager must keep that
    // order. A day without a planned hunt gives -1, and the finished list opens if it has one.
    const first = planned.findIndex(hunt => dayOf(hunt) === day);
    if (first >= 0) show(first);
    else if (finished.some(hunt => dayOf(hunt) === day)) setView('finished');
  };
  /** A hunt that has begun moves to the first place: scrolls there. */
  const showFirst = () => {
    // Serves both layouts: the calendar has a pager and no list, the lists have no pager, and the
    // missing one is passed over.
    show(0);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };
  const renderHunt = (hunt: HuntRecord) => <HuntEntry hunt={hunt} onTurned={showFirst} />;

  return (
    <View style={{ flex: 1 }}>
      <View style={{ flex: 1 }}>
        <ScreenFrame bgFill title={t('hunt.title')} renderRight={<HeaderButtons />}>
          <View style={styles.plan}>
            <BigButton onPress={plan}>{t('button.planHunt')}</BigButton>
          </View>
          {view === 'calendar' ? (
            <HuntCalendar
              selectedDay={selectedDay}
              onDay={handleDatePress}
              page={page}
              onPage={setPage}
              pager={pager}
              renderHunt={renderHunt}
              emptyText={t('hunt.haveNotPlannedHunts')}
            />
          ) : (
            <List
              key={view}
              ref={list}
              data={view === 'planned' ? planned : finished}
              renderItem={({ item }) => renderHunt(item)}
              read="getHunts"
              contentContainerStyle={styles.cards}
              load={load}
              emptyText={t(
                view === 'planned' ? 'hunt.haveNotPlannedHunts' : 'hunt.haveNotFinishedHunts',
              )}
            />
          )}
        </ScreenFrame>
      </View>
      <BottomNavigation
        containerStyle={{ paddingBottom: bottom }}
        data={views.map(({ name, label, image }) => ({
          image,
          label: t(label),
          isActive: name === view,
          // The list is keyed by view, so going from planned to finished mounts a new one that
          // starts at the top.
          onPress: () => setView(name),
        }))}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', gap: 12 },
  plan: { ...column, padding: 16, paddingBottom: 8 },
  cards: { padding: 16, gap: 15 },
});

export default HuntsScreen;
