import type { MenuItem } from '../../map/centreMenu/DropList';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { useAppDispatch } from '../../store/hooks';
import { goToDogGeofences, goToHuntingGround, openScanner, placeTag } from './actions';

const items = [
  { id: 'tag', icon: images.FlagLight, text: 'bottomMenu.tag', action: placeTag },
  {
    id: 'geofence',
    icon: images.FenceLight,
    text: 'bottomMenu.huntingGround',
    action: goToHuntingGround,
  },
  {
    id: 'user_geofence',
    icon: images.GeofenceWhite,
    text: 'bottomMenu.dogsGeofence',
    action: goToDogGeofences,
  },
  { id: 'scanner', icon: images.Scanner, text: 'bottomMenu.scanner', action: openScanner },
] as const;

export const useCentreMenuItems = (): MenuItem[] => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  return items.map(({ id, icon, text, action }) => ({
    id,
    icon: { name: icon },
    text: t(text),
    action: () => dispatch(action()),
  }));
};
