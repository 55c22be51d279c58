/*
 * Turns a fixed table of screens into the entries of the bottom bar, with translated labels and a
 * mark on the active one. The space below the bar comes from the safe area.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '../resources/i18n';
import { images } from '../resources/images';
import { BottomNavigation } from './BottomNavigation';

/**
 * `as const` keeps the screen names as literal types, from which `active` takes its allowed
 * values. An entry added here becomes both a tab and an allowed value.
 */
const siblings = [
  { screen: 'Teams', label: 'button.teams', image: images.Group },
  { screen: 'Contacts', label: 'contacts.contacts', image: images.AddContact },
  { screen: 'ContactGroups', label: 'groups.groups', image: images.NavGroupChatGrey },
] as const;

type Props = { active: (typeof siblings)[number]['screen'] };

/** The tabs of contacts, contact groups and teams. The chosen screen replaces the open one. */
export const PeopleNavigation = ({ active }: Props) => {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const navigation = useNavigation();
  const data = siblings.map(({ screen, label, image }) => ({
    image,
    label: t(label),
    isActive: screen === active,
    onPress: () => {
      // Replacing the open screen by itself would mount it anew and lose its state, so a press on
      // the active tab does nothing.
      if (screen !== active) navigation.dispatch(StackActions.replace(screen));
    },
  }));
  return <BottomNavigation data={data} containerStyle={{ paddingBottom: bottom }} />;
};
