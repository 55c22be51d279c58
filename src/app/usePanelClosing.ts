import { useNavigation } from '@react-navigation/native';
import { type RefObject, useEffect } from 'react';
import type { CenterMenuHandle } from '../map/centreMenu';
import { useAppDispatch } from '../store/hooks';
import { closeBottomPanels } from './closeBottomPanels';

/** Moving to another screen, and opening or closing the drawer, clears the map. */
export const usePanelClosing = (menu: RefObject<CenterMenuHandle | null>) => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();

  useEffect(() => {
    // The map's own opening counts as navigation too: it must not close what opens with the map.
    let isOpen = false;
    return navigation.addListener('state', () => {
      if (isOpen) {
        dispatch(closeBottomPanels());
        menu.current?.onCloseCenterMenu();
      }
      isOpen = true;
    });
  }, [navigation, dispatch, menu]);
};
