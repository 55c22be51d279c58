import {
  getDogGeofences,
  getGeofences,
  getPois,
  getTypeOfBirds,
  getTypeOfMammals,
  getTypeOfTags,
} from '../../annotations/actions';
import { checkUnsent } from '../../annotations/tags/saveTag';
import { getChatBadges } from '../../chat/actions';
import { getAllCommands, getDogsOnRelease } from '../../devices/actions';
import { getFirmwareVersions } from '../../devices/firmware';
import type { Step } from '../../store/types';
import { type Refresh, refreshAll } from '../../tracking/refreshAll';
import { mapFilterValues } from '../records';

/** What the map and its panels show, but for that which `FallBack` brings and keeps fresh. */
export const loadMapData = (): Step => (dispatch, getState) => {
  const { mapFilters } = getState().mapReducer;
  const ifShown = (layer: string, fetch: () => Refresh) =>
    mapFilters.includes(layer) ? [fetch()] : [];

  dispatch(checkUnsent());
  dispatch(
    refreshAll([
      getGeofences(),
      ...ifShown(mapFilterValues.dogGeofences, getDogGeofences),
      ...ifShown(mapFilterValues.tags, getPois),
      getFirmwareVersions(),
      getChatBadges(),
      getTypeOfTags(),
      getTypeOfBirds(),
      getTypeOfMammals(),
      getAllCommands(),
      getDogsOnRelease(),
    ]),
  );
};
