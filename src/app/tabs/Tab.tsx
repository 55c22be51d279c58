/*
 * Holds the list of tabs and draws a single one of them: an icon that leads to a screen and logs
 * the visit. The list is the source of the props, as the type of Tab is taken from its entries.
 * The chat tab also carries a pulsing dot fed by the store, and a long press on the team tab lets
 * go of the chosen team.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { unreadChatMessages$ } from '../../chat/selectors';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../../map/constants';
import { isDrawing, isPlacingTag } from '../../map/occupation';
import { Pulsing } from '../../platform/motion';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { navigate } from '../../resources/navigation';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { chooseTeam } from '../../teams/actions';

/** The tabs from left to right. The one without a screen is the centre button's place. */
export const tabs = [
  {
    name: 'ChatList',
    label: 'leftMenu.chat',
    icon: images.Chat,
    size: 22,
    screen: 'ChatList',
    activityId: activity.tabChats,
  },
  {
    name: 'Team',
    label: 'teams.title',
    icon: images.Group,
    size: 26,
    screen: 'Teams',
    activityId: activity.tabTeams,
  },
  { name: 'C' },
  {
    name: 'AppSettings',
    label: 'leftMenu.settings',
    icon: images.Settings,
    size: 24,
    screen: 'AppSettings',
    activityId: activity.tabSettings,
  },
  {
    name: 'HuntsScreen',
    label: 'hunt.title',
    icon: images.Calendar,
    size: 20,
    screen: 'HuntsScreen',
    activityId: activity.tabHunts,
  },
] as const;

/**
 * Picks the entries that have a screen, which drops the centre button's place. It relies on "as
 * const" above: this keeps each entry a type of its own, with exact names, labels and screens.
 */
type TabInfo = Extract<(typeof tabs)[number], { screen: string }>;

const pulse = { from: { opacity: 1 }, to: { opacity: 0, scale: 1.5 } };

/** A dot that shows while a chat has something new. */
const ChatDot = () => {
  const isUnread = useAppSelector(unreadChatMessages$);
  return isUnread ? (
    <Pulsing testID="chat-dot" {...pulse} duration={650} style={styles.dot} />
  ) : null;
};

/** Closes the team that the map shows, but not while the user makes something for it. */
const leaveTeam = (): Step => (dispatch, getState) => {
  // The state is read when the step runs, not when the tab was drawn, so a drawing begun since the
  // last render still keeps the team.
  if (!isPlacingTag(getState()) && !isDrawing(getState())) dispatch(chooseTeam(null));
};

export const Tab = ({ name, label, icon: Icon, size, screen, activityId }: TabInfo) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const press = () => {
    navigate(screen);
    dispatch(logAction({ activityId }));
  };
  // Each tab gets this handler, but it acts for the team tab alone. Where onLongPress is set,
  // React Native doesn't call onPress after a long press, so holding the team tab down doesn't
  // open its screen.
  const longPress = () => {
    if (name === 'Team') dispatch(leaveTeam());
  };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t(label)}
      testID={`tab-${name}`}
      style={styles.tab}
      onPress={press}
      onLongPress={longPress}
    >
      <Icon width={size} height={size} color={colors.white} />
      {name === 'ChatList' && <ChatDot />}
    </TouchableOpacity>
  );
};

/**
 * The dot is placed in percentages of the tab, not of the icon: its left edge lies just right of
 * the tab's middle, which puts it over the icon's upper right part at different tab widths.
 */
const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    left: '54%',
    top: '26%',
    width: 14,
    height: 14,
    borderRadius: 7,
    borderWidth: 2,
    borderColor: colors.brown,
    backgroundColor: colors.red,
  },
  tab: {
    flex: 1,
    height: NAVIGATION_BOTTOM_TABS_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
