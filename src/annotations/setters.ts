/*
 * Defines the actions that change tags, areas and the outline being edited, and the steps that
 * prepare the draft of a new tag. The plain creators only tie a payload type to an action name
 * from the records. The steps read the store first and then dispatch a complete draft, because
 * `setNewTagData` replaces the old one instead of merging into it.
 */
import { createAction } from '@reduxjs/toolkit';
import { resumeMapRotation } from '../map/setters';
import type { Step } from '../store/types';
import * as records from './records';

const type = records.tagsActionType;

export const setCreatingStatusTagAction = createAction<boolean>(type.setCreatingStatusTag);
export const setTagCreationStep = createAction<1 | 2>(type.setTagCreationStep);
export const setTypeOfTags = createAction<records.TagTypeRecord[]>(type.setTypeOfTags);
export const setAllTagTypes = createAction<records.TagTypeRecord[]>(type.setAllTagTypes);
export const setTypeOfBirds = createAction<records.AnimalTypeRecord[]>(type.setTypeOfBirds);
export const setTypeOfMammals = createAction<records.AnimalTypeRecord[]>(type.setTypeOfMammals);
export const setTagData = createAction<records.TagRecord | null>(type.setTagData);
export const setTagSheetVisible = createAction<boolean>(type.setTagSheetVisible);
export const setNewTagSheetVisible = createAction<boolean>(type.setNewTagSheetVisible);
/**
 * The payload is the whole draft. To change single members use `changeNewTag`, or the others are
 * lost.
 */
export const setNewTagData = createAction<records.NewTagData>(type.setNewTagData);
/**
 * The payload is what remains as the draft after clearing. `clearNewTagData` works it out.
 */
export const newTagCleared = createAction<records.NewTagData | null>(type.clearNewTagData);
export const setUnsentTags = createAction<records.NewTagData[]>(type.setUnsentTags);
export const setAnimateToNewTagPosition = createAction<boolean>(type.setAnimateToNewTagPosition);

/**
 * Shared by all new drafts, so copy it and don't change it. It has no position; whoever uses it
 * adds one. `clearNewTagData` also takes the default type from here.
 */
export const blankTag: records.NewTagData = {
  name: '',
  description: '',
  type: 'hunting_tower',
  sub_type: '',
  animal_type: '',
  images: [],
};

/**
 * Begins a tag in the middle of the map, or moves a new one there that was left unfinished. The
 * type is left open if the user, as a guest of the team, may not choose it.
 */
export const setNewTagDataInitial = (): Step => (dispatch, getState) => {
  const { latitude, longitude } = getState().mapReducer.region;
  const { newTag, allTagTypes, typeOfTags } = getState().tagReducer;
  // A draft with an id holds changes of a stored tag. It is not carried on, or the new tag would
  // overwrite that one.
  const draft = newTag && !newTag.id ? newTag : blankTag;
  const isIn = (types: records.TagTypeRecord[]) =>
    types.some(({ type: known }) => known === draft.type);
  // Blank only when the type is known but not among those the user may choose. If neither list has
  // it, for instance before the types are loaded, the draft keeps its type.
  const tagType = isIn(allTagTypes) && !isIn(typeOfTags) ? '' : draft.type;
  const team_id = getState().teamReducer.activeTeam ?? 0;
  // Spread after the draft, so these win over its old position and team. The copies of earlier
  // tries in `sent` are dropped as well.
  const changes = { type: tagType, latitude, longitude, team_id, sent: undefined };
  dispatch(setNewTagData({ ...draft, ...changes }));
};

/** Changes members of the tag that is being made. */
export const changeNewTag =
  (changes: records.NewTagData): Step =>
  (dispatch, getState) => {
    // With no draft in the store, spreading null adds nothing and the changes alone become the
    // draft. Members are replaced whole: a new `images` list takes the place of the old one.
    dispatch(setNewTagData({ ...getState().tagReducer.newTag, ...changes }));
  };

/**
 * Leaves a blank tower without a position if the user may choose towers, otherwise null. The empty
 * strings mark the position as not chosen yet; `setNewTagDataInitial` fills in the middle of the
 * map later.
 */
export const clearNewTagData = (): Step => (dispatch, getState) => {
  dispatch(resumeMapRotation());
  const mayBeTower = getState().tagReducer.typeOfTags.some(
    ({ type: tagType }) => tagType === blankTag.type,
  );
  dispatch(newTagCleared(mayBeTower ? { ...blankTag, latitude: '', longitude: '' } : null));
};

/**
 * Despite the "GET" in their names, these actions carry the list that is to be stored.
 */
export const setPois = createAction<records.TagRecord[]>(records.GET_POIS);
export const setEditingPoi = createAction<records.EditedPoi>(records.SET_EDITING_POI);
export const setGeofences = createAction<records.GeofenceRecord[]>(records.GET_GEOFENCES);
export const setDogsGeofences = createAction<records.GeofenceRecord[]>(records.GET_DOGS_GEOFENCES);
/** The payload of these two is the list without the deleted area. */
export const geofenceDeleted = createAction<records.GeofenceRecord[]>(records.DELETE_GEO_FENCE);
export const dogGeofenceDeleted = createAction<records.GeofenceRecord[]>(
  records.DELETE_DOG_GEOFENCE,
);
export const setGeofenceMode = createAction<records.GeoMode>(records.SET_GEOFENCE_MODE);
export const setSubAreaType = createAction<records.SubAreaType | false>(records.SET_SUB_AREA_TYPE);
/**
 * Setting an outline doesn't yet make it the edited one: `editedId$` takes its id only while the
 * status below is true.
 */
export const setEditingGeoFence = createAction<records.EditingGeofence>(
  records.SET_EDITING_GEO_FENCE,
);
/** While this is true, a tap on the map adds a corner. */
export const setEditingGeoFenceStatus = createAction<boolean>(records.SET_EDITING_GEO_FENCE_STATUS);
