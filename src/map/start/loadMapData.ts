import {
  getGeofences,
  getPois,
  getTypeOfBirds,
  getTypeOfMammals,
  getTypeOfTags,
} from '../../annotations/actions';
import { checkUnsent } from '../../annotations/tags/saveTag';
import { refreshAll } from '../../api/refreshAll';
import { getChatBadges } from '../../chat/actions';
import { offerUnsentForm } from '../../components/form/keptForm';
import { getAllCommands, getDogsOnRelease } from '../../devices/actions';
import { getFirmwareVersions } from '../../devices/firmware';
import { offerPaidOrder } from '../../registration/orders/offerPaidOrder';
import type { Step } from '../../store/types';
import { mapFilterValues } from '../records';

/**
 * Fetches what the map and its panels show, except for what `FallBack` keeps fresh and what a layer of
 * the map fetches for itself.
 */
export const loadMapData = (): Step => (dispatch, getState) => {
  const { mapFilters } = getState().mapReducer;
  dispatch(checkUnsent());
  if (!dispatch(offerUnsentForm())) dispatch(offerPaidOrder());
  // Areas and tags are fetched at once, because the map shows them; the rest goes out when there is
  // room.
  dispatch(getGeofences());
  if (mapFilters.includes(mapFilterValues.tags)) dispatch(getPois());
  dispatch(
    refreshAll([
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
