/*
 * Shows the notifications in a panel over the map, with one row open at a time. `useOpenRow` takes
 * the records from the store and decides their order and which one is open; `useScrolling` brings
 * the open row into view once `Place` reports its layout. Pressing and dismissing go through
 * `open` and then to the backend by way of the actions, whose fresh list comes back through the
 * store.
 */
import { type PropsWithChildren, useRef, useState } from 'react';
import {
  type FlatList,
  type ScrollViewProps,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewInstance,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnswer } from '../../api/readOutcomes';
import { ask } from '../../components/ConfirmationModalNew';
import { EndButton } from '../../components/form/BigButton';
import { List } from '../../components/List';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../../map/constants';
import { useBackToClose } from '../../map/useBackToClose';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useBusy, useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { dismiss, dismissAll, setNotificationViewed } from '../actions';
import type { NotificationRecord } from '../records';
import { setNotificationVisible, setNotificationWelcomeStatus } from '../setters';
import { NotificationRow } from './NotificationRow';
import type { MapVisits } from './row';

const DismissAll = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [isSending, whileSending] = useBusy();
  const press = async () => {
    const isSure = await ask({
      label: t('notification.dismissAll.title'),
      messages: [{ message: t('notification.dismissAll.message') }],
      confirmText: t('button.dismissAll'),
      cancelText: t('button.cancel'),
    });
    // The button shows as loading until `dismissAll` ends, which includes its second look at the
    // list after a failure.
    if (isSure) await whileSending(dispatch(dismissAll()));
  };
  return (
    <EndButton withShadow loading={isSending} onPress={press}>
      {t('button.dismissAll')}
    </EndButton>
  );
};

/** Points that stay free above and below the list: for the bell, and for the tabs with what lies on them. */
const TOP = 80;
/**
 * The list's greatest height is the window's height less the top inset, `TOP` and this, so a full
 * list ends this far above the foot of the window.
 */
const FOOT = NAVIGATION_BOTTOM_TABS_HEIGHT + 80;
/** Points between the opened row and the edge of the list. */
const MARGIN = 10;

/** Scrolls the opened row into view, as far as it fits. */
const useScrolling = () => {
  const panel = useRef<ViewInstance>(null);
  const list = useRef<FlatList<NotificationRecord>>(null);
  const offset = useRef(0);
  // Both views are measured in window coordinates, so their difference is the row's place within
  // the visible panel, however far the list is scrolled.
  const show = (row: ViewInstance | null) =>
    panel.current?.measureInWindow((_x, listTop, _width, listHeight) =>
      row?.measureInWindow((_rowX, rowTop, _rowWidth, rowHeight) => {
        // `above` is negative if the row starts too high, `below` positive if it ends too low.
        // With a panel at 100 of height 500 and a row at 550 of height 120, `above` is 440 and
        // `below` is 80, so the list moves by 80.
        const above = rowTop - MARGIN - listTop;
        const below = rowTop + rowHeight + MARGIN - listTop - listHeight;
        // The top of the row wins if it doesn't fit. In the same panel, a row at 150 of height 700
        // gives 40 and 260: the list moves by 40 and the row's end stays out of view.
        const way = above < 0 ? above : Math.min(above, Math.max(0, below));
        if (way) list.current?.scrollToOffset({ offset: offset.current + way, animated: true });
      }),
    );
  // Kept in a ref, as `show` needs the latest offset but scrolling shouldn't render the list anew.
  const onScroll: ScrollViewProps['onScroll'] = ({ nativeEvent }) => {
    offset.current = nativeEvent.contentOffset.y;
  };
  return { panel, list, show, onScroll };
};

/**
 * Keeps which notification is open. Until it closes, new ones stand below the others: above the open one they
 * would move its buttons away under a finger.
 */
const useOpenRow = () => {
  const all = useAppSelector(state => state.notificationReducer.notifications);
  // Id 0 means that no row is open. `among` holds the notifications that were there when the row
  // was opened.
  const [opened, setOpened] = useState({ id: 0, among: all });
  // The last answer of the backend may no longer hold the open notification.
  const isOpen = all.some(({ id }) => id === opened.id);
  // With nothing open, nothing counts as new and the order of the store holds.
  const isNew = ({ id }: NotificationRecord) =>
    isOpen && opened.among.every(known => known.id !== id);
  // If 5 is open among 5 and 4 and the store then gets 6, 5, 4, the list shows 5, 4, 6. Once 5
  // closes, it shows 6, 5, 4.
  const known = all.filter(each => !isNew(each));
  const notifications = [...known, ...all.filter(isNew)];
  // `hasSeveral` counts the known ones alone, so a newcomer doesn't bring in the header, which
  // would push a lone open row down.
  return {
    notifications,
    hasSeveral: known.length > 1,
    activeNotificationId: isOpen ? opened.id : 0,
    // Opening another row makes all that are on show known, so earlier newcomers then move to
    // their own places.
    open: (id: number) => setOpened({ id, among: notifications }),
  };
};

type PlaceProps = PropsWithChildren<{
  isOpen: boolean;
  onOpen: (row: ViewInstance | null) => void;
}>;

/**
 * The layout event comes when the row changes its size, as when it unfolds, so the measuring sees
 * the opened height. Rows that aren't open do nothing.
 */
const Place = ({ isOpen, onOpen, children }: PlaceProps) => {
  const row = useRef<ViewInstance>(null);
  return (
    <View ref={row} onLayout={() => isOpen && onOpen(row.current)}>
      {children}
    </View>
  );
};

/** The list of notifications over the map. One row at a time is open. */
export const NotificationList = (visits: MapVisits) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const { notifications, hasSeveral, activeNotificationId, open } = useOpenRow();
  const { panel, list, show, onScroll } = useScrolling();
  useBackToClose(() => dispatch(setNotificationVisible(false)));
  // The list counts as seen only once it has come: the user may close it before.
  useOnChange(useAnswer('getNotifications'), isAnswered => {
    if (isAnswered) dispatch(setNotificationWelcomeStatus(false));
  });

  // `id` is 0 when the open row closes, and then nothing is reported. A notification whose
  // `viewed` is anything but 0 isn't reported either.
  const onPress = ({ viewed }: NotificationRecord, id: number) => {
    open(id);
    if (id && viewed === 0) dispatch(setNotificationViewed(id));
  };
  const onDismiss = (notification: NotificationRecord) => {
    // Closes whichever row is open, even if another one was swept away.
    open(0);
    dispatch(dismiss(notification));
  };

  return (
    <View ref={panel} style={[styles.panel, { top: top + TOP }]}>
      <List
        ref={list}
        data={notifications}
        read="getNotifications"
        emptyText={t('notificationsEmpty')}
        ListHeaderComponent={hasSeveral ? <DismissAll /> : undefined}
        initialNumToRender={7}
        style={{ maxHeight: height - top - TOP - FOOT }}
        contentContainerStyle={styles.rows}
        renderItem={({ item, index }) => (
          <Place isOpen={item.id === activeNotificationId} onOpen={show}>
            <NotificationRow
              {...visits}
              data={item}
              active={item.id === activeNotificationId}
              isDimmed={activeNotificationId !== 0 && item.id !== activeNotificationId}
              isFirst={index === 0}
              isLast={index === notifications.length - 1}
              onPress={id => onPress(item, id)}
              onDismiss={onDismiss}
            />
          </Place>
        )}
        onScroll={onScroll}
        scrollEventThrottle={16}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    left: 15,
    right: 15,
    borderRadius: 25,
    overflow: 'hidden',
    backgroundColor: colors['light-grey2'],
  },
  rows: { gap: 10, paddingHorizontal: 13, paddingTop: 10, paddingBottom: 13 },
});
