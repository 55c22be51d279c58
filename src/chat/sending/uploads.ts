import { describeFailure, isRefused } from '../../api/backendCall';
import { backendOutcome } from '../../api/backendOutcome';
import { backendSend } from '../../api/backendSend';
import { log } from '../../api/log';
import { number } from '../../api/record';
import { filmStill } from '../../platform/filmStill';
import type { PhotoAsset } from '../../platform/photoLibrary.types';
import { pictureEditor } from '../../platform/pictureEditor';
import { platformName } from '../../platform/platformName';
import { uploadPart } from '../../platform/uploadPart';
import { INTERVALS } from '../../resources/intervals';
import type { Step } from '../../store/types';
import { getChatV2 } from '../actions';
import type { Conversation, PendingAttachment } from '../records';

type File = PendingAttachment['file'];

const now = () => `aws=1&time=${Date.now()}`;

const formOf = async (file: Parameters<typeof uploadPart>[0]) => {
  const form = new FormData();
  form.append('file', await uploadPart(file));
  // The same for everybody: the session tells who sends the file.
  form.append('userId', '123');
  return form;
};

/** Makes a JPEG of a photo in the format of iPhones' cameras, which few other phones can show. */
const asJpeg = async (name: string, uri: string) => {
  const size = await pictureEditor.pixelSize(uri);
  const copy = await pictureEditor.resize(uri, size, 100);
  return { name: `${name.split('.')[0]}.JPG`, uri: copy.uri };
};

export const createFormData = async ({ uri, filename, fileName, type = 'image/jpeg' }: File) => {
  const name = filename ?? fileName ?? uri.split('/').at(-1) ?? '';
  const isForeign = platformName() === 'ios' && /\.heic$/i.test(name);
  return formOf({ ...(isForeign ? await asJpeg(name, uri) : { name, uri }), type });
};

/** Sends a voice message as a film without pictures, whatever format the phone has recorded. */
export const createAudioFormData = (uri: string) =>
  formOf({ uri, name: 'audio.mp4', type: 'video/mp4' });

const kinds = {
  image: { path: 'image', method: 'handleSendPress ChatForm' },
  document: { path: 'file', method: 'handleSendPress ChatForm' },
  voice: { path: 'audio', method: 'handleSendPress audio ChatForm' },
};

/**
 * Request options for an upload. On a weak signal a film may take as long as it needs; only an upload that
 * stands still is given up.
 */
const whileItMoves = (onProgress: (share: number) => void) => {
  const given = new AbortController();
  let timer = setTimeout(() => given.abort(), INTERVALS.minute);
  const onUploadProgress = ({ loaded, total }: { loaded: number; total?: number }) => {
    clearTimeout(timer);
    timer = setTimeout(() => given.abort(), INTERVALS.minute);
    onProgress(total ? Math.round((loaded / total) * 100) / 100 : 0);
  };
  const end = () => clearTimeout(timer);
  return { options: { timeout: 0, signal: given.signal, onUploadProgress }, end };
};

/** Gives the status of the answer, if one came, and the id of the message that the file has become. */
export const upload =
  (
    { type, to, file }: PendingAttachment,
    onProgress: (share: number) => void,
  ): Step<Promise<{ status?: number; id?: number }>> =>
  async dispatch => {
    const { path, method } = kinds[type];
    const url = `chat/${to.kind}/upload/${path}/${to.id}?${now()}`;
    const watch = whileItMoves(onProgress);
    let id: number | undefined;
    try {
      const body = await (type === 'voice' ? createAudioFormData(file.uri) : createFormData(file));
      const status = await dispatch(
        backendOutcome(method, url, 'post', {
          body,
          options: watch.options,
          accepts: reply => {
            id = number(reply.data?.data) || undefined;
            return reply.status < 300 && !isRefused(reply.data);
          },
        }),
      );
      return { status, id };
    } catch (failure) {
      const payload = JSON.stringify({ url });
      dispatch(log({ method, payload, error: describeFailure(failure) }));
      // The file can't be read any more. That counts as refused, as another try would not help.
      return { status: 400 };
    } finally {
      watch.end();
    }
  };

const STILL_AT_MS = 10_000;

/** Takes the still picture of a film. Gives undefined for other files. */
export const stillOf =
  ({ type, file }: PendingAttachment): Step<Promise<PhotoAsset | undefined>> =>
  async dispatch => {
    if (type === 'voice' || file.type !== 'video/mp4') return;
    try {
      return await filmStill(file.uri, STILL_AT_MS);
    } catch (failure) {
      const error = describeFailure(failure);
      dispatch(log({ method: 'handleSendPress file ChatForm', error }));
    }
  };

/** Adds the still picture to a film that has arrived, which would otherwise show as a voice message. */
export const addStill =
  ({ kind, id }: Conversation, still: PhotoAsset, filmId: number): Step<Promise<void>> =>
  async dispatch => {
    const isAdded = await dispatch(
      backendSend({
        method: 'handleSendPress video ChatForm',
        path: `chat/upload/video-thumb/${kind}/${filmId}?${now()}&entityId=${id}`,
        body: await formOf({ ...still, name: '.jpeg' }),
      }),
    );
    if (isAdded) await dispatch(getChatV2({ kind, id }, false, 'new'));
  };
