/*
 * Describes the entries of the tab bar as plain data, in the order of display, and derives the
 * type of a real tab from them.
 */
import { activity } from '../../api/activities';
import { images } from '../../resources/images';

/** Left to right. The one without a screen is the centre button's place. */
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
 * An entry counts as a tab by having a `screen`, so { name: 'C' } falls out. Without "as const"
 * the entries would lose their exact texts.
 */
export type TabInfo = Extract<(typeof tabs)[number], { screen: string }>;
