import {
  type GeoMode,
  SET_EDITING_GEO_FENCE,
  SET_EDITING_GEO_FENCE_STATUS,
  SET_GEOFENCE_MODE,
} from '../account/records';
import { setReanableMapRotation, setRotateEnable } from '../map/setters';
import { setter } from '../store/setter';
import type { Step } from '../store/types';
import {
  type EditingGeofence,
  type NewTagData,
  type TagRecord,
  type TagState,
  tagsActionType as type,
} from './records';

export const setCreatingStatusTagAction = setter<boolean>(type.setCreatingStatusTag);
export const setTagCreationStep = setter<TagState['tagCreationStep']>(type.setTagCreationStep);
export const setTagData = setter<TagRecord | null>(type.setTagData);
export const setTagSheetVisible = setter<boolean>(type.setTagSheetVisible);
export const setNewTagSheetVisible = setter<boolean>(type.setNewTagSheetVisible);
export const setNewTagData = setter<NewTagData>(type.setNewTagData);
export const setAnimateToNewTagPosition = setter<boolean>(type.setAnimateToNewTagPosition);

const blankTag: NewTagData = {
  name: '',
  description: '',
  type: 'hunting_tower',
  sub_type: '',
  animal_type: '',
  images: [],
};

/** Begins a tag in the middle of the map; one that was left unfinished goes on there. */
export const setNewTagDataInitial = (): Step => (dispatch, getState) => {
  const { latitude, longitude } = getState().mapReducer.region;
  const { newTag } = getState().tagReducer;
  dispatch(setNewTagData({ ...(newTag ?? blankTag), latitude, longitude }));
};

export const clearNewTagData = (): Step => (dispatch, getState) => {
  const { mapReducer, tagReducer } = getState();
  if (mapReducer.reanableMapRotation) {
    dispatch(setRotateEnable(true));
    dispatch(setReanableMapRotation(false));
  }
  const mayBeTower = tagReducer.typeOfTags.some(({ type: tagType }) => tagType === blankTag.type);
  dispatch({
    type: type.clearNewTagData,
    payload: mayBeTower ? { ...blankTag, latitude: '', longitude: '' } : null,
  });
};

export const setGeofenceMode = setter<GeoMode>(SET_GEOFENCE_MODE);
export const setEditingGeoFence = setter<EditingGeofence>(SET_EDITING_GEO_FENCE);
/** While it is on, a tap on the map adds a corner. */
export const setEditingGeoFenceStatus = setter<boolean>(SET_EDITING_GEO_FENCE_STATUS);
