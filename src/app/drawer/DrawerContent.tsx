import { useEffect } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type ActivityId, activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { colors } from '../../resources/colors';
import { images } from '../../resources/images';
import { type MainParams, navigate } from '../../resources/navigation';
import { useAppDispatch } from '../../store/hooks';
import { DrawerHeader, DrawerRow } from './DrawerBars';
import type { DrawerHandle } from './mapDrawer';

const rows = [
  {
    label: 'leftMenu.devices',
    icon: images.LogoWhite,
    screen: 'DevicesList',
    activityId: activity.drawerDevices,
  },
  {
    label: 'leftMenu.licences',
    icon: images.Licence,
    screen: 'Licences',
    activityId: activity.drawerLicences,
  },
  {
    label: 'leftMenu.subscriptions',
    icon: images.DataPlan,
    screen: 'Subscriptions',
    activityId: activity.drawerSubscriptions,
  },
  {
    label: 'leftMenu.help',
    icon: images.QuestionMark,
    screen: 'Help',
    activityId: activity.drawerHelp,
  },
] as const;

type Props = {
  navigation: DrawerHandle;
  isOpen: boolean;
  onInitHandle: (drawer: DrawerHandle) => void;
  onDrawerHandler: (isOpen: boolean) => void;
};

const DrawerContent = ({ navigation, isOpen, onInitHandle, onDrawerHandler }: Props) => {
  const { top } = useSafeAreaInsets();
  const dispatch = useAppDispatch();

  useEffect(() => onInitHandle(navigation), [navigation, onInitHandle]);
  useEffect(() => onDrawerHandler(isOpen), [isOpen, onDrawerHandler]);

  const leaveFor = (screen: keyof MainParams, activityId: ActivityId) => {
    navigation.closeDrawer();
    navigate(screen);
    dispatch(logAction({ activityId }));
  };

  return (
    <ScrollView
      style={[styles.drawer, !isOpen && away]}
      contentContainerStyle={{ paddingTop: 15 + top }}
    >
      <View style={{ marginBottom: 10 }}>
        <DrawerHeader onPress={() => leaveFor('Account', activity.drawerHeader)} />
      </View>
      {rows.map(({ label, icon, screen, activityId }) => (
        <DrawerRow
          key={screen}
          label={label}
          icon={icon}
          onPress={() => leaveFor(screen, activityId)}
        />
      ))}
    </ScrollView>
  );
};

/**
 * Hides the closed drawer from a browser's Tab key, which would begin outside the screen. The
 * drawer stays visible while it slides away.
 */
const away = {
  visibility: 'hidden',
  transitionProperty: 'visibility',
  transitionDuration: '300ms',
} as ViewStyle;

const styles = StyleSheet.create({
  drawer: {
    flex: 1,
    borderTopRightRadius: 20,
    borderBottomRightRadius: 20,
    backgroundColor: colors['light-grey2'],
  },
});

export default DrawerContent;
