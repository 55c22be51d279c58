/*
 * Turns the areas and tags in the store into what the map draws. Stored outline texts become
 * corners and a colour, cached per record, and the list selectors then split the grounds into the
 * one being edited and the others. That split hangs on the edited id alone, so adding corners to
 * an outline doesn't rebuild the lists.
 */
import { createSelector, weakMapMemoize } from '@reduxjs/toolkit';
import { rawDisabledTagFilters$ } from '../map/selectors';
import { colors } from '../resources/colors';
import { readCorners } from '../resources/utils/geometry';
import { isHexColor } from '../resources/utils/numbers';
import { createListSelector } from '../store/createListSelector';
import type { RootState } from '../store/types';
import type { AreaShape, GeofenceRecord, GeofenceShape } from './records';

export const rawTags$ = (state: RootState) => state.userReducer.pois;
export const rawGeofences$ = (state: RootState) => state.userReducer.geofences;
export const rawDogGeofences$ = (state: RootState) => state.userReducer.dogsGeofences;
export const editingGeoFence$ = (state: RootState) => state.userReducer.editingGeoFence;

/**
 * The id of the stored area whose outline is being changed. Selectors take the id, as the outline
 * changes with every tap.
 */
export const editedId$ = ({ userReducer }: RootState) =>
  userReducer.editingGeoFenceStatus ? userReducer.editingGeoFence.id : undefined;

/**
 * `colour` is the fallback for an area whose own colour is missing or no hex colour.
 */
const areaShape = ({ id, area, attributes }: GeofenceRecord, colour: string): AreaShape => ({
  id,
  coordinates: readCorners(area),
  itemBackgroundColor: isHexColor(attributes?.color) ? attributes.color : colour,
});

// Each outline is read once for as long as its record stays the same.
const dogShape = weakMapMemoize((record: GeofenceRecord) => areaShape(record, colors.yelow));

/**
 * Pass the record alone. The cache is keyed by every argument, so handing this function straight
 * to `map` would add the index and the array to the key, and a reloaded list would read each
 * outline again.
 */
const groundShape = weakMapMemoize(
  (record: GeofenceRecord): GeofenceShape => ({
    ...areaShape(record, colors.yelow),
    subAreas: record.subAreas?.map(subArea => ({
      ...areaShape(subArea, colors.red),
      type: subArea.description,
      name: subArea.name,
    })),
  }),
);

/**
 * When nothing is edited, or a new outline has no id yet, `editedId` is undefined and no area
 * counts as edited.
 */
const isEdited = ({ id }: GeofenceRecord, editedId?: number) =>
  editedId !== undefined && id === editedId;

export const filteredTags$ = createListSelector(
  [rawTags$, rawDisabledTagFilters$],
  (tags, disabled) => tags.filter(({ type }) => !disabled.includes(type)),
);

export const editingSubAreas$ = createListSelector(
  [rawGeofences$, editedId$],
  (grounds, editedId) =>
    grounds.filter(ground => isEdited(ground, editedId)).map(ground => groundShape(ground)),
);

/**
 * The counterpart of `editingSubAreas$`: a ground is in one of the two lists and never in both.
 */
export const filteredGeofences$ = createListSelector(
  [rawGeofences$, editedId$],
  (grounds, editedId) =>
    grounds.filter(ground => !isEdited(ground, editedId)).map(ground => groundShape(ground)),
);

export const filteredDogGeofences$ = createListSelector(
  [rawDogGeofences$, editedId$],
  (geofences, editedId) =>
    geofences.filter(geofence => !isEdited(geofence, editedId)).map(record => dogShape(record)),
);

/**
 * Doesn't look at the editing status, so an outline that is merely open in the editor counts too.
 * No outline, or one without corners, gives false.
 */
export const hasCurrentGeofence$ = createSelector([editingGeoFence$], outline =>
  Boolean(outline?.coordinates?.length),
);
