import { resizeImage } from '../../components/photos/resizeImage';
import { MapManager } from '../../map/managers';
import { isPlacingTag } from '../../map/occupation';
import { closeOnMapExcept } from '../../map/surfaces';
import { keptPhotos } from '../../platform/keptPhotos';
import type { PhotoAsset } from '../../platform/photoLibrary.types';
import type { Step } from '../../store/types';
import type { LocalTagPhoto, NewTagData, TagPhoto } from '../records';
import * as set from '../setters';

/** Every photo that the backend keeps has a `file`, whatever else came with it. */
export const isLocal = (photo: TagPhoto): photo is LocalTagPhoto => !('file' in photo);

export const forgetPhotos = (photos: TagPhoto[] = []) =>
  photos.filter(isLocal).forEach(keptPhotos.forget);

/** Nothing chosen comes in several forms. */
const asText = (value: unknown) =>
  Array.isArray(value) && value.length ? JSON.stringify(value) : String(value || '');

/** Rounded, because a map that comes to rest again doesn't hit the very same point. */
const asPlace = (degrees?: number | '') => Number(degrees).toFixed(5);

const members = ['name', 'description', 'type', 'sub_type', 'animal_type', 'images'] as const;
const placeMembers = ['latitude', 'longitude'] as const;

/** Whether leaving would lose something. In step 1 the place follows the map and doesn't count. */
export const isChanged = (before: NewTagData, now: NewTagData, step: 1 | 2) =>
  members.some(member => asText(before[member]) !== asText(now[member])) ||
  (step === 2 && placeMembers.some(member => asPlace(before[member]) !== asPlace(now[member])));

/** The drafts that are being sent now. Any other unsent draft has failed. */
export const underWay = new Set<NewTagData>();

let lastCopy: Promise<unknown> = Promise.resolve();

/** Fit for sending, and it outlives the app. One at a time: a phone has no room for several. */
const copyOf = (photo: PhotoAsset) => {
  const copy = lastCopy.then(async () => {
    const small = await resizeImage(photo);
    return keptPhotos.keep(small).catch(() => small);
  });
  lastCopy = copy;
  return copy;
};

/**
 * Puts a photo on the tag in the making, and soon after a copy in its place. The photo may have been
 * taken off by then, or the tag be on its way.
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

/** The backend may round a place. */
export const isSamePlace = (one: Place, other: Place) =>
  placeMembers.every(member => Math.abs(Number(one[member]) - Number(other[member])) < 1e-5);

/**
 * On to the details. A map that was flung may still glide: it goes back to where its middle was at the
 * press, and the tag stands there.
 */
export const settlePlace = (): Step<Promise<void>> => async (dispatch, getState) => {
  dispatch(set.setTagCreationStep(2));
  // The map is about to go to what was typed.
  if (getState().tagReducer.animateToNewTagPosition) return;
  const middle = await MapManager.findMiddle();
  const { newTag, tagCreationStep } = getState().tagReducer;
  if (!middle || !newTag || tagCreationStep !== 2 || isSamePlace(newTag, middle)) return;
  const { latitude, longitude } = middle;
  dispatch(set.changeNewTag({ latitude, longitude }));
  dispatch(set.setAnimateToNewTagPosition(true));
};

export const editTag = (tag: NewTagData) => show(tag, 1);

/** Takes the sheet from the map, and the draft with it; one that is being sent stays unsent. */
export const putAway = (): Step => dispatch => {
  dispatch(set.setNewTagSheetVisible(false));
  dispatch(set.setCreatingStatusTagAction(false));
  dispatch(set.setTagCreationStep(1));
  dispatch(set.clearNewTagData());
};

/** Saved or given up. */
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
 * The app may have ended with the sheet open. A tag that had been sent from it then waits with the other
 * unsent ones, and so does a new one whose place they would take.
 */
export const keepOpenDraft = (): Step => (dispatch, getState) => {
  const { newTag, unsentTags } = getState().tagReducer;
  if (!newTag || isPlacingTag(getState())) return;
  const isInTheWay = unsentTags.length > 0 && !newTag.id && isChanged(set.blankTag, newTag, 1);
  if (!newTag.sent && !isInTheWay) return;
  const others = unsentTags.filter(tag => isChanged(tag, newTag, 2));
  dispatch(set.setUnsentTags([...others, newTag]));
  dispatch(set.clearNewTagData());
};

/** Brings back what could not be sent, one after the other; true when there was something. */
export const reopenUnsent = (): Step<boolean> => (dispatch, getState) => {
  const failed = getState().tagReducer.unsentTags.find(tag => !underWay.has(tag));
  if (isPlacingTag(getState()) || !failed) return false;
  dispatch(takeFromUnsent(failed));
  dispatch(show(failed, 2));
  return true;
};
