import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { NextFrame } from '../components/NextFrame';
import { CenterMenuProvider } from '../map/centreMenu/CenterMenuProvider';
import { useCentreMenuItems } from '../map/centreMenu/useCentreMenuItems';
import { type CenterMenuHandle, CenterMenuManager } from '../map/managers';
import { closeOnMapExcept } from '../map/surfaces';
import { setNotificationVisible } from '../notifications/setters';
import { screen } from '../platform/screen';
import { colors } from '../resources/colors';
import { useAppDispatch } from '../store/hooks';
import type { Step } from '../store/types';
import { DrawerCloseButton } from './drawer/DrawerButtons';
import DrawerContent from './drawer/DrawerContent';
import { type DrawerHandle, MapDrawer } from './drawer/mapDrawer';
import { MapFrame } from './MapFrame';
import { MapPanels } from './panels';

const keepMenu = (menu: CenterMenuHandle | null) => {
  CenterMenuManager.ref = menu;
};

/**
 * Moving to another screen, and opening or closing the drawer, clears the map of what is only
 * looked at. An info panel and a tag in the making stay.
 */
const useMapClearing = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  useEffect(() => {
    // The map's own opening counts as navigation too: it must not close what opens with the map.
    let isOpen = false;
    return navigation.addListener('state', () => {
      if (isOpen) dispatch(closeOnMapExcept('hunter', 'newTag', 'clusterInfo'));
      isOpen = true;
    });
  }, [navigation, dispatch]);
};

const welcome = (): Step => (dispatch, getState) => {
  if (getState().notificationReducer.isNotificationWelcome) dispatch(setNotificationVisible(true));
};

/** The notification list opens by itself with the map, until it has been seen once. */
const useWelcomeList = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(welcome());
  }, [dispatch]);
};

/** Set a little later, as the system may still be applying the colour of the screen before. */
const useSystemBars = () =>
  useEffect(() => {
    const timer = setTimeout(() => screen.colourNavigationBar(colors.brown), 1000);
    return () => clearTimeout(timer);
  }, []);

const RootNavigator = () => {
  const items = useCentreMenuItems();
  const [drawer, setDrawer] = useState<DrawerHandle>();
  const [isShow, setShow] = useState(false);
  useMapClearing();
  useWelcomeList();
  useSystemBars();

  return (
    <CenterMenuProvider data={items} innerRef={keepMenu}>
      <MapDrawer.Navigator
        panels={
          <NextFrame>
            <MapPanels />
          </NextFrame>
        }
        drawerContent={drawerProps => (
          <DrawerContent onInitHandle={setDrawer} onDrawerHandler={setShow} {...drawerProps} />
        )}
      >
        <MapDrawer.Screen name="Map" component={MapFrame} />
      </MapDrawer.Navigator>
      <NextFrame>
        <DrawerCloseButton isShow={isShow} onPress={() => drawer?.closeDrawer()} />
      </NextFrame>
    </CenterMenuProvider>
  );
};

export default RootNavigator;
