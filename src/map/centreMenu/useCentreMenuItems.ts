/*
 * Builds the rows of the centre menu from a fixed table, with translated texts and functions that
 * dispatch the steps. The table holds makers of steps, not steps, so a step is created only when
 * its row is pressed. DropList then calls waitsFor and action in that order.
 */
import { type TextKey, useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { useAppDispatch } from '../../store/hooks';
import type { Step } from '../../store/types';
import { awaitGrounds } from '../../teams/actions';
import { goToDogGeofences, goToHuntingGround, openScanner, placeTag } from './actions';
import type { MenuItem } from './DropList';

type Entry = {
  id: string;
  icon: (typeof images)[keyof typeof images];
  text: TextKey;
  action: () => Step;
  /**
   * May give undefined, which tells DropList that there is nothing to load.
   */
  waitsFor?: () => Step<Promise<unknown> | undefined>;
};

/**
 * The rows appear in this order. Only the hunting ground waits, because its step refuses to go on
 * before the grounds have loaded.
 */
const items: Entry[] = [
  { id: 'tag', icon: images.FlagLight, text: 'bottomMenu.tag', action: placeTag },
  {
    id: 'geofence',
    icon: images.FenceLight,
    text: 'bottomMenu.huntingGround',
    waitsFor: awaitGrounds,
    action: goToHuntingGround,
  },
  {
    id: 'user_geofence',
    icon: images.GeofenceWhite,
    text: 'bottomMenu.dogsGeofence',
    action: goToDogGeofences,
  },
  { id: 'scanner', icon: images.Scanner, text: 'bottomMenu.scanner', action: openScanner },
];

export const useCentreMenuItems = (): MenuItem[] => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // An item without waitsFor keeps it undefined, so its action runs as soon as it is pressed.
  return items.map(({ id, icon, text, action, waitsFor }) => ({
    id,
    icon: { name: icon },
    text: t(text),
    waitsFor: waitsFor && (() => dispatch(waitsFor())),
    action: () => dispatch(action()),
  }));
};
