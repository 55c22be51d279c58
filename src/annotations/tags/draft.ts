import { resizeImage } from '../../components/photos/resizeImage';
import { MapManager } from '../../map/managers';
import { isPlacingTag } from '../../map/occupation';
import { closeOnMapExcept } from '../../map/surfaces';
import { keptPhotos } from '../../platform/keptPhotos';
import type { PhotoAsset } from '../../platform/photoLibrary.types';
import type { Step } from '../../store/types';
import type { LocalTagPhoto, NewTagData, TagPhoto } from '../records';
import * as set from '../setters';

/** Whether a photo is only on the phone. Every photo that the backend keeps has a `file`. */
export const isLocal = (photo: TagPhoto): photo is LocalTagPhoto => !('file' in photo);

export const forgetPhotos = (photos: TagPhoto[] = []) =>
  photos.filter(isLocal).forEach(keptPhotos.forget);

/**
 * A value as text, to be compared. Where nothing was chosen it may be empty, 0, null or missing;
 * all of these give an empty text.
 */
const asText = (value: unknown) =>
  Array.isArray(value) && value.length ? JSON.stringify(value) : String(value || '');

/** Rounded, because a map that comes to rest again doesn't hit the very same point. */
const asPlace = (degrees?: number | '') => Number(degrees).toFixed(5);

const members = ['name', 'description', 'type', 'sub_type', 'animal_type', 'images'] as const;
const placeMembers = ['latitude', 'longitude'] as const;

/**
 * Whether leaving the sheet would lose changes. In step 1 the place follows the map and doesn't
 * count.
 */
export const isChanged = (before: NewTagData, now: NewTagData, step: 1 | 2) =>
  members.some(member => asText(before[member]) !== asText(now[member])) ||
  (step === 2 && placeMembers.some(member => asPlace(before[member]) !== asPlace(now[member])));

/** The drafts that are being sent now. Any other unsent draft has failed. */
export const underWay = new Set<NewTagData>();

let lastCopy: Promise<unknown> = Promise.resolve();

/**
 * Makes a copy of a photo that is small enough to be sent and outlasts the app. Only one copy is
 * made at a time: a phone has no room for several large photos at once.
 */
const copyOf = (photo: PhotoAsset) => {
  const copy = lastCopy.then(async () => {
    const small = await resizeImage(photo);
    return keptPhotos.keep(small).catch(() => small);
  });
  lastCopy = copy;
  return copy;
};

/**
 * Adds a photo to the tag that is being made, and replaces it by its copy once that is ready. By
 * then the photo may have been removed, or the tag may be on its way: nobody needs the copy any
 * more.
 */
export const addPhoto =
  (photo: PhotoAsset): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const { images: before = [] } = getState().tagReducer.newTag ?? {};
    dispatch(set.changeNewTag({ images: [...before, photo] }));
    const kept = await copyOf(photo);
    const { newTag } = getState().tagReducer;
    if (newTag?.images?.includes(photo) && !underWay.has(newTag)) {
      const images = newTag.images.map(now => (now === photo ? kept : now));
      dispatch(set.changeNewTag({ images }));
    } else keptPhotos.forget(kept);
  };

export const removePhoto =
  ({ uri }: PhotoAsset): Step =>
  (dispatch, getState) => {
    const { images = [] } = getState().tagReducer.newTag ?? {};
    const isMeant = (photo: TagPhoto) => isLocal(photo) && [photo.uri, photo.oldUri].includes(uri);
    forgetPhotos(images.filter(isMeant));
    dispatch(set.changeNewTag({ images: images.filter(photo => !isMeant(photo)) }));
  };

const show =
  (draft: NewTagData, step: 1 | 2): Step =>
  dispatch => {
    dispatch(closeOnMapExcept('newTag'));
    dispatch(set.setNewTagData(draft));
    dispatch(set.setCreatingStatusTagAction(true));
    dispatch(set.setTagCreationStep(step));
    dispatch(set.setNewTagSheetVisible(true));
    dispatch(set.setAnimateToNewTagPosition(true));
  };

type Place = Pick<NewTagData, 'latitude' | 'longitude'>;

/** Whether two places are the same. The backend may have rounded one of them. */
export const isSamePlace = (one: Place, other: Place) =>
  placeMembers.every(member => Math.abs(Number(one[member]) - Number(other[member])) < 1e-5);

/**
 * Goes on to the details. A map that was flung may still glide: the tag gets the place that was in
 * the middle at the press, and the map goes back there.
 */
export const settlePlace = (): Step<Promise<void>> => async (dispatch, getState) => {
  dispatch(set.setTagCreationStep(2));
  // The map is about to move to the place that was typed.
  if (getState().tagReducer.animateToNewTagPosition) return;
  const middle = await MapManager.findMiddle();
  const { newTag, tagCreationStep } = getState().tagReducer;
  if (!middle || !newTag || tagCreationStep !== 2 || isSamePlace(newTag, middle)) return;
  const { latitude, longitude } = middle;
  dispatch(set.changeNewTag({ latitude, longitude }));
  dispatch(set.setAnimateToNewTagPosition(true));
};

export const editTag = (tag: NewTagData) => show(tag, 1);

/**
 * Closes the sheet and clears its draft. A draft that is being sent stays among the unsent tags.
 */
export const putAway = (): Step => dispatch => {
  dispatch(set.setNewTagSheetVisible(false));
  dispatch(set.setCreatingStatusTagAction(false));
  dispatch(set.setTagCreationStep(1));
  dispatch(set.clearNewTagData());
};

/** Closes the sheet of a tag that was saved or given up, and deletes the copies of its photos. */
export const endNewTag = (): Step => (dispatch, getState) => {
  forgetPhotos(getState().tagReducer.newTag?.images);
  dispatch(putAway());
};

export const takeFromUnsent =
  (tag: NewTagData): Step =>
  (dispatch, getState) => {
    const { unsentTags } = getState().tagReducer;
    dispatch(set.setUnsentTags(unsentTags.filter(other => other !== tag)));
  };

/**
 * For the start of the app, which may have ended with the sheet open. The sheet's draft joins the
 * unsent tags if it had been sent, or if it is new and the next unsent tag would replace it.
 */
export const keepOpenDraft = (): Step => (dispatch, getState) => {
  const { newTag, unsentTags } = getState().tagReducer;
  if (!newTag || isPlacingTag(getState())) return;
  const wouldBeReplaced = unsentTags.length > 0 && !newTag.id && isChanged(set.blankTag, newTag, 1);
  if (!newTag.sent && !wouldBeReplaced) return;
  const others = unsentTags.filter(tag => isChanged(tag, newTag, 2));
  dispatch(set.setUnsentTags([...others, newTag]));
  dispatch(set.clearNewTagData());
};

/**
 * Opens the sheet with a tag that could not be sent, one tag at a time. True when there was one.
 */
export const reopenUnsent = (): Step<boolean> => (dispatch, getState) => {
  const failed = getState().tagReducer.unsentTags.find(tag => !underWay.has(tag));
  if (isPlacingTag(getState()) || !failed) return false;
  dispatch(takeFromUnsent(failed));
  dispatch(show(failed, 2));
  return true;
};
