import { getFirmwareVersions } from '../../account/trackerActions';
import {
  getDogGeofences,
  getGeofences,
  getPois,
  getTypeOfBirds,
  getTypeOfMammals,
  getTypeOfTags,
} from '../../annotations/actions';
import { getChatBadges } from '../../chat/actions';
import { getAllCommands, getDevicesCombined, getDogsOnRelease } from '../../devices/actions';
import { getNotSelectedTeams } from '../../hunts/actions';
import { getNotifications } from '../../notifications/actions';
import type { Step } from '../../store/types';
import { mapFilterValues } from '../records';

/** All that the map and its panels show. Each fetch tells of its own failure; nobody waits. */
export const loadMapData = (): Step => (dispatch, getState) => {
  const { mapFilters } = getState().mapReducer;
  const ifShown = (layer: string, fetch: () => Step<Promise<unknown>>) =>
    mapFilters.includes(layer) ? [fetch] : [];

  const fetches: (() => Step<Promise<unknown>>)[] = [
    ...ifShown(mapFilterValues.geofences, getGeofences),
    ...ifShown(mapFilterValues.dogGeofences, getDogGeofences),
    ...ifShown(mapFilterValues.tags, getPois),
    getFirmwareVersions,
    getChatBadges,
    () => getDevicesCombined(true),
    getNotifications,
    getTypeOfTags,
    getTypeOfBirds,
    getTypeOfMammals,
    getAllCommands,
    getDogsOnRelease,
    getNotSelectedTeams,
  ];
  for (const fetch of fetches) dispatch(fetch()).catch(() => undefined);
};
