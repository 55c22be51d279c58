import type { MenuItem } from '../../map/centreMenu/DropList';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { type MainParams, navigate } from '../../resources/navigation';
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

/**
 * What these open over the map is still to come: until then they lead to the place that says so,
 * for a map left waiting for an answer could not be used. Each line goes with its screen's arrival.
 */
const stillToCome: Record<string, keyof MainParams> = {
  geofence: 'CreateGeofence',
  user_geofence: 'GeofenceList',
};

export const useCentreMenuItems = (): MenuItem[] => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  return items.map(({ id, icon, text, action }) => ({
    id,
    icon: { name: icon },
    text: t(text),
    action: () => (stillToCome[id] ? navigate(stillToCome[id]) : dispatch(action())),
  }));
};
