import { useNavigation, useNavigationState } from '@react-navigation/native';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { activity } from '../api/activities';
import { logAction } from '../api/log';
import { NextFrame } from '../components/NextFrame';
import { WhileSeen } from '../components/WhileSeen';
import { isPlacingTag } from '../map/occupation';
import MapScreen from '../map/screens/Map';
import { isCalledToHunt } from '../map/screens/MapOverlays';
import { colors } from '../resources/colors';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { DrawerOpenButton } from './drawer/DrawerButtons';
import type { DrawerHandle } from './drawer/mapDrawer';
import { TabsUI } from './tabs/TabsUI';

type DrawerNavigation = { getState: () => { history?: unknown[] } | undefined };

/**
 * The name of the screen on top: the part of its route's key before the dash. "" while the drawer
 * itself is on top.
 */
const getActiveDrawerScreen = (navigation?: DrawerNavigation | null) => {
  const last = navigation?.getState()?.history?.at(-1) as { key?: string } | undefined;
  const key = last?.key ?? '';
  return key.slice(0, Math.max(0, key.indexOf('-')));
};

const MenuButton = () => {
  const navigation = useNavigation<DrawerHandle>();
  const dispatch = useAppDispatch();
  const isOnMap = useNavigationState(() => getActiveDrawerScreen(navigation) === 'Map');
  const isBusy = useAppSelector(state => isPlacingTag(state) || isCalledToHunt(state));
  const open = () => {
    navigation.openDrawer();
    dispatch(logAction({ activityId: activity.drawerOpened }));
  };
  return isOnMap && !isBusy ? <DrawerOpenButton onPress={open} /> : null;
};

/** The phone shows its clock and battery over the app: on a map nobody could read them. */
const StatusGround = () => {
  const { top } = useSafeAreaInsets();
  return (
    <View
      style={{ position: 'absolute', width: '100%', height: top, backgroundColor: colors.brown }}
    />
  );
};

/** The map with what lies on it at all times. */
export const MapFrame = () => (
  <WhileSeen>
    <View style={{ flex: 1 }}>
      <MapScreen />
      <StatusGround />
      <NextFrame>
        <TabsUI />
        <MenuButton />
      </NextFrame>
    </View>
  </WhileSeen>
);
