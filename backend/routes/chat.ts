/*
 * Keeps the chats of teams, groups and pairs of people, and answers the calls that read, write,
 * list and hide them. Calls that name a chat go through ofEachKind and findThread, and calls that
 * name a message go through ofEachMessage; both refuse people outside the chat. New messages pass
 * through post, which stores them, brings hidden chats back and tells the others. Threads live in
 * one list per model, which the list and badge calls filter for the user, and other route files
 * change the same list.
 */
import type { ChatKind } from '../../src/chat/records';
import { demoThreads, type Message, type Thread } from '../demo/chats';
import type { Account, Model } from '../model';
import { data, done, type Reply, reply, route, type SignedInCall } from '../router';
import { createState } from '../state';
import { stockholmTime } from '../stockholmTime';
import { notify } from './notifications';
import { findTeam, teamsOf } from './teams';

/**
 * Limits the latest page and the older pages, but not a request for newer messages.
 */
const PAGE = 30;
const kinds: ChatKind[] = ['team', 'group', 'user'];

export const threadsOf = createState((_model: Model): Thread[] => demoThreads());

/**
 * Until a user has opened or written in a chat, he counts as last seen 3,600,000 ms ago, which is
 * one hour.
 */
const lastSeenOf = createState((_user: Account) => ({ at: Date.now() - 3_600_000 }));

/**
 * The same answer serves for a chat that doesn't exist and for one the user isn't in, so the
 * caller can't tell the two apart.
 */
export const refused = reply({ status: 403, message: 'This is none of your chats' });

/**
 * A team's thread has an empty `people`, as its members are looked up in the team each time. Ask
 * here rather than read `people` directly, or team chats seem to have nobody in them.
 */
const peopleIn = (model: Model, { kind, id, people }: Thread) =>
  kind === 'team' ? (findTeam(model, id)?.memberIds ?? []) : people;

const isIn = ({ model, user }: SignedInCall, thread: Thread) =>
  peopleIn(model, thread).includes(user.id);

/**
 * Leave out `exceptId` to tell everybody in the chat, including the one who caused the change.
 */
export const tellThread = (model: Model, thread: Thread, exceptId?: number) => {
  for (const id of peopleIn(model, thread))
    if (id !== exceptId) model.tell({ action: 'getChatMessages' }, id);
};

/**
 * Returns the same object that it puts in the list, so that messages added to it later are kept.
 */
const begin = (model: Model, thread: Pick<Thread, 'id' | 'kind' | 'people'>) => {
  const begun = { ...thread, name: '', messages: [], hiddenBy: [] };
  threadsOf(model).push(begun);
  return begun;
};

/**
 * The user's chat with a team, group or person; a new, empty one for a team or person to whom nobody has
 * written yet.
 */
export const findThread = (call: SignedInCall, kind: ChatKind, id: number) => {
  const { model, user } = call;
  // For a direct chat `id` is the partner's, so the thread is the one that holds both people. For
  // a team or group it is the thread's own id.
  const found = threadsOf(model).find(thread =>
    kind === 'user'
      ? thread.kind === kind && thread.people.includes(id) && thread.people.includes(user.id)
      : thread.kind === kind && thread.id === id,
  );
  // A chat that exists but doesn't include the user ends here, and no second one is begun beside
  // it.
  if (found) return isIn(call, found) ? found : undefined;
  // The new thread takes the team's id, by which the search above finds it next time.
  if (kind === 'team' && findTeam(model, id)?.memberIds.includes(user.id))
    return begin(model, { id, kind, people: [] });
  const partner = model.accounts.find(account => account.id === id && account.isVerified);
  // A direct chat gets a fresh id, since the partner's id would be shared by everyone who writes
  // to him. Groups are not begun here, so an unknown group id gives undefined.
  if (kind === 'user' && partner && partner !== user)
    return begin(model, { id: model.nextId(), kind, people: [user.id, id] });
};

export const pictureOf = ({ id, profile: { name, photo, icon } }: Account) => ({
  ...{ id, name, photo, icon },
});

/**
 * People come in the order of the accounts list, and ids without an account drop out.
 */
const accountsIn = (model: Model, thread: Thread) => {
  const people = peopleIn(model, thread);
  return model.accounts.filter(({ id }) => people.includes(id));
};

const partnerIn = ({ model, user }: SignedInCall, thread: Thread) =>
  accountsIn(model, thread).find(({ id }) => id !== user.id);

/**
 * The head of the chat view differs by kind. A group gives its owner as `user_id`, being the first
 * in `people`, and a direct chat gives the partner, or nothing at all if his account is gone.
 */
const infoOf = (call: SignedInCall, thread: Thread) => {
  const users = accountsIn(call.model, thread).map(pictureOf);
  if (thread.kind === 'group') {
    const { id, name, people } = thread;
    return { id, name, user_id: people[0], users };
  }
  if (thread.kind === 'team') {
    const { name, photo } = findTeam(call.model, thread.id) ?? {};
    return { team: { name }, photo, users };
  }
  const partner = partnerIn(call, thread);
  if (!partner) return {};
  const { name, photo, icon } = pictureOf(partner);
  return { name, photo, icon, last_seen: stockholmTime(lastSeenOf(partner).at) };
};

/**
 * A team or group lists the ids of those who have seen the message, as in [{ id: 1002 }], or '0'
 * for nobody. A direct chat has '1' or '0', and `seen_mine` is added just on the user's own
 * messages.
 */
const seenBy = ({ user }: SignedInCall, { kind }: Thread, { user_id, seenIds }: Message) => {
  if (kind !== 'user') return { seen: seenIds.length ? seenIds.map(id => ({ id })) : '0' };
  const isMine = user_id === user.id;
  return { seen: seenIds.length ? '1' : '0', ...(isMine && { seen_mine: seenIds.length > 0 }) };
};

const messageRecord = (call: SignedInCall, thread: Thread, message: Message) => {
  // Takes `seenIds` out of the answer, as seenBy gives the same knowledge in the form each kind
  // needs.
  const { seenIds: _, ...shown } = message;
  const author = call.model.accounts.find(({ id }) => id === message.user_id);
  return { ...shown, name: author?.profile.name ?? '', ...seenBy(call, thread, message) };
};

type ForThread = (thread: Thread, call: SignedInCall) => Reply | Promise<Reply>;

/** Makes a route for each kind of chat, which only answers people in the chat. */
export const ofEachKind = (
  method: Parameters<typeof route>[0],
  path: (kind: ChatKind) => string,
  handle: ForThread,
) =>
  kinds.map(kind =>
    route(method, path(kind), call => {
      // Opening a chat or writing in it marks the user as active, and so does a call that is
      // refused on the next lines.
      lastSeenOf(call.user).at = Date.now();
      const thread = findThread(call, kind, Number(call.params.id));
      return thread ? handle(thread, call) : refused;
    }),
  );

const pageOf = ({ messages }: Thread, query: URLSearchParams) => {
  // A missing id becomes 0 and "false" becomes NaN. Both count as no anchor and give the latest
  // page.
  const anchor = Number(query.get('id'));
  if (!anchor) return messages.slice(-PAGE);
  // Has no limit, because cutting to the last 30 would leave a gap between the anchor and the
  // page.
  if (query.get('type') === 'new') return messages.filter(({ id }) => id > anchor);
  // With ids 1 to 100 and anchor 50 this gives 20 to 49, the 30 nearest below the anchor.
  return messages.filter(({ id }) => id < anchor).slice(-PAGE);
};

/**
 * Messages are stored oldest first and answered newest first. The reversing is done on the array
 * that map made, so the thread keeps its order.
 */
const read: ForThread = (thread, call) =>
  data({
    messages: pageOf(thread, call.query)
      .map(message => messageRecord(call, thread, message))
      .reverse(),
    info: infoOf(call, thread),
  });

/**
 * Stands for a message in lists and pushes. The still picture has to be checked before the file
 * ending, since an mp4 is taken for a voice message without one.
 */
const wordFor = ({ message, file, video_thumb }: Message) => {
  if (!file) return message;
  if (video_thumb) return 'Video';
  if (/\.(mp3|mp4)$/.test(file)) return 'Voice message';
  return /\.(jpg|png|gif|heic)$/.test(file) ? 'Photo' : 'File';
};

const pushes = {
  user: 'CHAT_USER_MESSAGE',
  team: 'CHAT_TEAM_MESSAGE',
  group: 'CHAT_GROUP_MESSAGE',
} as const;

const pushMessage = ({ model, user }: SignedInCall, thread: Thread, message: Message) => {
  const { kind, id: threadId, name } = thread;
  // A thread without a name, as begin makes for a direct chat, leaves the title at the author's
  // name. In a named group it reads like "Demo Hunter, Elk soup".
  const place = kind === 'team' ? findTeam(model, threadId)?.name : name;
  const title = place ? `${user.profile.name}, ${place}` : user.profile.name;
  for (const id of peopleIn(model, thread))
    if (id !== user.id) notify(model, id, { push: pushes[kind], title, body: wordFor(message) });
};

export const post = (
  call: SignedInCall,
  thread: Thread,
  content: Partial<Pick<Message, 'message' | 'file'>>,
) => {
  const { model, user } = call;
  // `content` comes after the defaults and replaces them, so a text message keeps `file` null and
  // a file message keeps an empty text.
  const message: Message = {
    ...{ id: model.nextId(), user_id: user.id, message: '', file: null, video_thumb: null },
    ...content,
    created: stockholmTime(),
    seenIds: [],
  };
  thread.messages.push(message);
  // A new message brings the chat back to the lists of those who had hidden it.
  thread.hiddenBy = [];
  tellThread(model, thread, user.id);
  pushMessage(call, thread, message);
  return message;
};

const write: ForThread = (thread, call) => {
  // The text is stored untrimmed, so spaces alone count as a message and only an empty text is
  // refused.
  const message = String(call.form.get('message') ?? '');
  if (!message) return reply({ status: 400, message: 'There is nothing to send' });
  post(call, thread, { message });
  return done;
};

type ForMessage = (message: Message, thread: Thread, call: SignedInCall) => Reply;

const ofEachMessage = (
  method: Parameters<typeof route>[0],
  path: (kind: ChatKind) => string,
  handle: ForMessage,
) =>
  kinds.map(kind =>
    route(method, path(kind), call => {
      // The path names a message but no chat, so the thread is found by searching those of the
      // route's kind for the message. A message under another kind is refused like an unknown one.
      const thread = threadsOf(call.model).find(
        one => one.kind === kind && one.messages.some(({ id }) => id === Number(call.params.id)),
      );
      const message = thread?.messages.find(({ id }) => id === Number(call.params.id));
      return thread && message && isIn(call, thread) ? handle(message, thread, call) : refused;
    }),
  );

const remove: ForMessage = (message, thread, { model, user }) => {
  // Being in the chat is not enough to delete a message; the user must have written it.
  if (message.user_id !== user.id) return refused;
  thread.messages = thread.messages.filter(one => one !== message);
  // The folder must match the one that folderOf in chatFiles.ts builds, or the stored file stays
  // behind.
  if (message.file) model.media.delete(`uploads/chat/${thread.kind}/${message.file}`);
  return done;
};

const markSeen: ForMessage = (message, _thread, { model, user }) => {
  // Answers a repeated call, or one about the user's own message, without telling anyone. This
  // also keeps `seenIds` free of duplicates and of the author.
  if (message.user_id === user.id || message.seenIds.includes(user.id)) return done;
  message.seenIds.push(user.id);
  // The author fetches the chat anew to see that the message was read, and the reader fetches his
  // badges, which have just gone down.
  model.tell({ action: 'getChatMessages' }, message.user_id);
  model.tell({ action: 'getChatBadges' }, user.id);
  return done;
};

/**
 * Tells the partner in a direct chat that the user is typing. Other chats can't show it, as the realtime
 * message names no chat.
 */
const type = ({ model, user, params, form }: SignedInCall) => {
  const partnerId = Number(form.get('id'));
  // A call that says typing has stopped is answered as done, but the partner hears nothing of it.
  if (params.kind === 'user' && params.isTyping === 'true' && partnerId !== user.id)
    model.tell({ action: 'userTyping' }, partnerId);
  return done;
};

const unseenIn = (call: SignedInCall, { messages }: Thread) =>
  messages.filter(
    ({ user_id, seenIds }) => user_id !== call.user.id && !seenIds.includes(call.user.id),
  ).length;

const partsOfKind = (call: SignedInCall, thread: Thread) => {
  if (thread.kind === 'team') {
    const { id, name, photo } = findTeam(call.model, thread.id) ?? {};
    return { team_id: id, team_name: name, photo };
  }
  if (thread.kind === 'group') {
    const users = accountsIn(call.model, thread).map(pictureOf);
    // For a group `user_id` is its owner, not the author of the last message.
    return { name: thread.name, users, user_id: thread.people[0] };
  }
  // If the partner's account is gone, the three fields are undefined and the chat can still be
  // listed.
  const partner = partnerIn(call, thread);
  const contragent = partner && pictureOf(partner);
  return { receiver_id: partner?.id, user_name: contragent?.name, contragent };
};

const summary = (call: SignedInCall, thread: Thread) => {
  const last = thread.messages.at(-1);
  // partsOfKind must come last: its `user_id` for a group, the owner, replaces the author of the
  // last message set above it.
  return {
    id: thread.id,
    message: last ? wordFor(last) : '',
    ...(last && { created: last.created, user_id: last.user_id }),
    unseen_messages: unseenIn(call, thread),
    ...partsOfKind(call, thread),
  };
};

const listed = (call: SignedInCall, kind?: ChatKind) => {
  // Called for its side effect: it begins the chat of a team in which nobody has written, so that
  // the team shows up in the list. For teams without the user it begins nothing. Direct chats
  // without messages are left out below, as merely opening one begins it.
  for (const { id } of teamsOf(call.model)) findThread(call, 'team', id);
  return threadsOf(call.model).filter(
    thread =>
      (!kind || thread.kind === kind) &&
      isIn(call, thread) &&
      !thread.hiddenBy.includes(call.user.id) &&
      (thread.kind !== 'user' || thread.messages.length > 0),
  );
};

const list = (kind?: ChatKind) => (call: SignedInCall) =>
  data(listed(call, kind).map(thread => summary(call, thread)));

const badges = (call: SignedInCall) => {
  // Counts through `listed`, so hidden chats add nothing. Two unseen direct messages and one in a
  // team give all 3, user 2, team 1 and group 0.
  const count = (kind?: ChatKind) =>
    listed(call, kind).reduce((sum, thread) => sum + unseenIn(call, thread), 0);
  return data({ all: count(), team: count('team'), user: count('user'), group: count('group') });
};

/** Takes a chat off the user's list. A direct chat is named by its own id, not by the partner's. */
const hide = (kind: ChatKind) => (call: SignedInCall) => {
  // Looks among the listed chats, so one already hidden is refused and the user's id gets into
  // `hiddenBy` once.
  const thread = listed(call, kind).find(({ id }) => id === Number(call.params.id));
  if (!thread) return refused;
  thread.hiddenBy.push(call.user.id);
  return done;
};

/**
 * The two read routes for each kind, with and without "-v2", share one handler and give the same
 * answer.
 */
export const chat = [
  route('GET', 'chat', list()),
  ...kinds.map(kind => route('GET', `chat/${kind}`, list(kind))),
  route('GET', 'chat/badges', badges),
  ...ofEachKind('GET', kind => `chat/${kind}-v2/:id`, read),
  ...ofEachKind('GET', kind => `chat/${kind}/:id`, read),
  ...ofEachKind('POST', kind => `chat/${kind}/:id`, write),
  ...ofEachMessage('DELETE', kind => `chat/${kind}/message/:id`, remove),
  ...ofEachMessage('POST', kind => `chat/${kind}/seen/:id`, markSeen),
  route('POST', 'chat/typing/:kind/:isTyping', type),
  route('PUT', 'chat/user/sleep/:id', hide('user')),
  route('PUT', 'chat/team/sleep/:id', hide('team')),
];
