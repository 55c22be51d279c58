/*
 * Takes files sent to a chat, keeps them in the folder for that kind of chat, and posts each as a
 * message through the same path as text. A film takes two calls: the first uploads it and answers
 * the message's id, the second uses that id to add the still picture.
 */
import type { ChatKind } from '../../src/chat/records';
import { data, done, reply, route, type SignedInCall } from '../router';
import { keepFile, keepPicture } from '../uploads';
import { findThread, ofEachKind, post, refused, tellThread } from './chat';

const folderOf = (kind: ChatKind) => `uploads/chat/${kind}/`;

/**
 * Three sorts times three kinds make nine routes with one handler. The sort is in the path alone
 * and doesn't affect what is stored.
 */
const uploads = ['image', 'file', 'audio'].flatMap(sort =>
  ofEachKind(
    'POST',
    kind => `chat/${kind}/upload/${sort}/:id`,
    async (thread, call) => {
      // Nothing is posted unless the file was kept, so a refused file leaves no empty message
      // behind.
      const file = await keepFile(call.model, folderOf(thread.kind), call.form.get('file'));
      if (!file) return reply({ status: 415, message: 'Files of this kind are not taken' });
      return data(post(call, thread, { file }).id);
    },
  ),
);

/**
 * Adds a film's still picture, which is sent after the film. Until then the film can't be told from a voice
 * message.
 */
const addStill = async (call: SignedInCall) => {
  const { model, user, params, query, form } = call;
  const kind = params.kind as ChatKind;
  // `entityId` names the chat as findThread expects it, so in a direct chat it is the partner's
  // id. The id in the path is the message's.
  const thread = findThread(call, kind, Number(query.get('entityId')));
  const film = thread?.messages.find(({ id }) => id === Number(params.id));
  // Also refuses an unknown message, whose missing author never equals the user's id.
  if (!thread || film?.user_id !== user.id) return refused;
  const still = await keepPicture(model, `${folderOf(kind)}video_thumb/`, form.get('file'));
  if (!still) return reply({ status: 415, message: 'This is no picture' });
  film.video_thumb = still;
  // The others have already fetched the message without its still, so they are told to fetch
  // again.
  tellThread(model, thread, user.id);
  return done;
};

export const chatFiles = [...uploads, route('POST', 'chat/upload/video-thumb/:kind/:id', addStill)];
