import type { AxiosProgressEvent } from 'axios';
import { isObject } from '../../api/backendCall';
import { backendSend } from '../../api/backendSend';
import { watchUser } from '../../api/formerUser';
import { type Described, number, partial, text } from '../../api/record';
import { resizeImage } from '../../components/photos/resizeImage';
import { hideToast, showErrorMessage, showFailure, UNTIL_TAPPED } from '../../components/toast';
import { showAlert } from '../../platform/alert';
import type { PhotoAsset } from '../../platform/photoLibrary.types';
import { uploadPart } from '../../platform/uploadPart';
import { i18n } from '../../resources/i18n';
import type { Step } from '../../store/types';
import { getPois, getTagsOfTeam } from '../actions';
import type { NewTagData, TagPhoto, TagRecord } from '../records';
import { changeNewTag, setNewTagData, setUnsentTags } from '../setters';
import { noSubTypes, textOfType } from '../tagTypes';
import {
  endNewTag,
  forgetPhotos,
  isChanged,
  isLocal,
  isSamePlace,
  keepOpenDraft,
  reopenUnsent,
  takeFromUnsent,
  underWay,
} from './draft';

const localPhotos = ({ images = [] }: NewTagData) => images.filter(isLocal);

/** A draft as the backend reads it. */
const describe = (draft: NewTagData) => {
  const { id, type = '', images = [], latitude, longitude } = draft;
  const hasAnimal = !noSubTypes.includes(type);
  return {
    ...(id && { id }),
    name: draft.name?.trim() || i18n.t(textOfType(type)),
    description: draft.description ?? '',
    type,
    sub_type: hasAnimal ? (draft.sub_type ?? '') : '',
    animal_type: hasAnimal ? (draft.animal_type ?? 0) : 0,
    latitude,
    longitude,
    // The stored photos that the tag keeps.
    ...(id && { images: images.filter(photo => !isLocal(photo)) }),
  };
};

const partOf = async (photo: PhotoAsset) => {
  // A tag that is sent at once may hold a photo whose smaller copy isn't ready.
  const small = photo.oldUri ? photo : await resizeImage(photo);
  const { uri, fileName = uri.split('/').at(-1), type = 'image/jpeg' } = small;
  return uploadPart({ uri, fileName, type });
};

const formOf = async (draft: NewTagData) => {
  const form = new FormData();
  // One after the other: a phone has no room for several large photos at once.
  for (const photo of localPhotos(draft)) form.append('file[]', await partOf(photo));
  form.append('poi', JSON.stringify(describe(draft)));
  if (!draft.id && draft.team_id) form.append('teamId', String(draft.team_id));
  return form;
};

const tagReply = partial({ status: number, message: text });

const isAsSent = (draft: NewTagData, tag: TagRecord) => {
  const { images = [], ...sent } = describe(draft);
  return (
    !isChanged({ ...tag, images: [] }, sent, 1) &&
    isSamePlace(tag, sent) &&
    (tag.images ?? []).length === images.length + localPhotos(draft).length
  );
};

/**
 * Whether the backend has the tag although the answer was lost: another try would make a second
 * tag.
 */
const hasArrived = (draft: NewTagData, before: TagRecord[], now: TagRecord[]) =>
  now.some(
    tag =>
      (draft.id ? tag.id === draft.id : !before.some(known => known.id === tag.id)) &&
      isAsSent(draft, tag),
  );

/** If an earlier try has created the tag after all, the draft becomes a change of that tag. */
const continued = (draft: NewTagData, tags: TagRecord[]): NewTagData => {
  for (const sent of draft.sent ?? []) {
    const tag = tags.find(one => isAsSent(sent, one));
    if (!tag) continue;
    const indexOf = ({ uri }: TagPhoto) => localPhotos(sent).findIndex(photo => photo.uri === uri);
    const images = draft.images?.map(photo => tag.images?.[indexOf(photo)] ?? photo);
    return { ...draft, id: tag.id, images };
  }
  return draft;
};

const NOT_MEMBER = 403;

const tellRefusal = (isNew: boolean, { status, message }: Described<typeof tagReply> = {}) => {
  if (isNew && status === NOT_MEMBER)
    showFailure('newTag.error.notTeamMember', { lasts: UNTIL_TAPPED });
  else if (message) showErrorMessage(message);
  else showFailure(isNew ? 'newTag.createdFailure' : 'errorScreen.somethingWentWrong');
};

const upload = (draft: NewTagData, form: FormData, onProgress: (share: number) => void) =>
  backendSend({
    method: draft.id
      ? 'handleEditForm NewTagBottomSheet'
      : 'handleSubmitForm NewTagBottomSheet create',
    path: draft.id ? `pois/${draft.id}?aws=1` : 'pois?aws=1',
    body: form,
    accepts: ({ data }) => isObject(data),
    reply: tagReply,
    options: {
      onUploadProgress: ({ loaded, total }: AxiosProgressEvent) =>
        onProgress(total ? Math.round((loaded / total) * 100) / 100 : 0),
    },
  });

type Outcome = 'saved' | 'failed' | 'notMember';

/** Sends a tag and tells the user if it was refused, unless he has signed out meanwhile. */
const send =
  (
    submitted: NewTagData,
    isRetry: boolean,
    onProgress: (share: number) => void,
  ): Step<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const { userReducer } = getState();
    const isStillSignedIn = watchUser(getState);
    const known = isRetry && !submitted.id ? await dispatch(getTagsOfTeam(submitted.team_id)) : [];
    const tags = known || [];
    const draft = continued(submitted, tags);
    const isThere = tags.some(tag => tag.id === draft.id && isAsSent(draft, tag));
    const form = known && !isThere && (await formOf(draft).catch(() => undefined));
    const reply = form && (await dispatch(upload(draft, form, onProgress)));
    const isTaken = isThere || (reply && (reply.status ?? 200) < 400);
    const shown = dispatch(getPois());
    if (isTaken || !isStillSignedIn()) return 'saved';

    const now = !reply && (await shown);
    if (now && hasArrived(draft, userReducer.pois, now)) return 'saved';
    tellRefusal(!submitted.id, reply || undefined);
    return reply && reply.status === NOT_MEMBER ? 'notMember' : 'failed';
  };

/** Sends the tag that is being made, and keeps it until the backend has it. */
export const saveNewTag =
  (onProgress: (share: number) => void): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const { newTag, unsentTags } = getState().tagReducer;
    if (!newTag?.type) return showAlert(i18n.t('newTag.error.selectTag'));
    hideToast();
    const team_id = newTag.team_id ?? getState().teamReducer.activeTeam ?? 0;
    const { sent = [], ...shown } = newTag;
    const draft = { ...shown, team_id, sent: [...sent, shown] };
    dispatch(setNewTagData(draft));
    underWay.add(draft);
    dispatch(setUnsentTags([...unsentTags, draft]));
    const outcome = await dispatch(send(draft, sent.length > 0, onProgress));
    const isSaved = outcome === 'saved';
    underWay.delete(draft);

    const isOpen = getState().tagReducer.newTag === draft;
    if (isSaved || isOpen) dispatch(takeFromUnsent(draft));
    if (isSaved && isOpen) dispatch(endNewTag());
    else if (isSaved) forgetPhotos(draft.images);
    else if (!isOpen) dispatch(reopenUnsent());
    // The next try is for the team that the map shows then.
    else if (outcome === 'notMember') dispatch(changeNewTag({ team_id: undefined }));
  };

/**
 * For the start of the app, which may have ended while it sent a tag, or before it heard that the
 * tag had arrived.
 */
export const checkUnsent = (): Step<Promise<void>> => async (dispatch, getState) => {
  dispatch(keepOpenDraft());
  const { unsentTags } = getState().tagReducer;
  if (unsentTags.length === 0) return;
  const now = (await dispatch(getPois())) || [];
  for (const draft of unsentTags.filter(tag => hasArrived(tag, [], now)))
    dispatch(takeFromUnsent(draft));
  dispatch(reopenUnsent());
};
