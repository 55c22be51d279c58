import { createDrawerNavigator } from '@react-navigation/drawer';
import { useEffect, useRef, useState } from 'react';
import { type CenterMenuHandle, CenterMenuProvider } from '../map/centreMenu';
import { screen } from '../platform/screen';
import { colors } from '../resources/colors';
import type { MapParams } from '../resources/navigation';
import { useCentreMenuItems } from './centreMenu/useCentreMenuItems';
import { DrawerCloseButton } from './drawer/DrawerButtons';
import DrawerContent, { type DrawerHandle } from './drawer/DrawerContent';
import { MapFrame } from './MapFrame';
import { PanelHost } from './PanelHost';
import { panels } from './panels';
import { returning } from './returning';
import { usePanelClosing } from './usePanelClosing';
import { useWelcomeList } from './useWelcomeList';

const Drawer = createDrawerNavigator<MapParams>();

const drawerOptions = {
  drawerType: 'front',
  drawerHideStatusBarOnOpen: true,
  headerShown: false,
  overlayColor: colors.drawerOverlay,
  // Leaves room for the button that closes it.
  drawerStyle: { width: '80%', backgroundColor: colors.transparent },
  swipeEnabled: false,
} as const;

/** The system may still colour its bar for the screen before; the last word counts. */
const useSystemBars = () =>
  useEffect(() => {
    const timer = setTimeout(() => screen.colourNavigationBar(colors.brown), 1000);
    return () => clearTimeout(timer);
  }, []);

const RootNavigator = () => {
  const menu = useRef<CenterMenuHandle>(null);
  const items = useCentreMenuItems();
  const [drawer, setDrawer] = useState<DrawerHandle>();
  const [isShow, setShow] = useState(false);
  usePanelClosing(menu);
  useWelcomeList();
  useSystemBars();

  return (
    <CenterMenuProvider data={items} innerRef={menu}>
      <Drawer.Navigator
        initialRouteName="Map"
        UNSTABLE_router={returning}
        screenOptions={drawerOptions}
        drawerContent={({ navigation }) => (
          <DrawerContent
            navigation={navigation}
            onInitHandle={setDrawer}
            onDrawerHandler={setShow}
          />
        )}
      >
        <Drawer.Screen name="Map" component={MapFrame} />
      </Drawer.Navigator>
      <DrawerCloseButton isShow={isShow} onPress={() => drawer?.closeDrawer()} />
      {panels.map(panel => (
        <PanelHost key={panel.name} {...panel} />
      ))}
    </CenterMenuProvider>
  );
};

export default RootNavigator;
