import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useBusy, useFn } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { keepIdentity } from '../../store/keepIdentity';
import type { RootState } from '../../store/types';
import { getChatV2 } from '../actions';
import { isPutOut } from '../endChat';
import { type ChatMessageRecord, type Conversation, isSame } from '../records';
import { forgetNewest } from '../sending/newest';

/**
 * Number of the newest messages that are fetched again to see who has seen them. More would take ages on a
 * weak signal.
 */
const REFRESHED = 200;

/**
 * Adds a page to the loaded messages, the newest first. Unchanged messages stay the same objects, which
 * spares drawing them again.
 */
export const merge = (loaded: ChatMessageRecord[], page: ChatMessageRecord[]) => {
  const byId = new Map([...loaded, ...page].map(message => [message.id, message]));
  return keepIdentity(
    loaded,
    [...byId.values()].sort((one, other) => other.id - one.id),
  );
};

/**
 * All messages of a conversation that have come so far, including new ones that other parts of the app have
 * fetched.
 */
export const useMessages = (of: Conversation) => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const [loaded, setLoaded] = useState<ChatMessageRecord[]>([]);
  const [hasOlder, setOlder] = useState(true);
  const [isRefreshing, setRefreshing] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const [isOver, setOver] = useState(false);
  const [isLoadingOlder, whileLoadingOlder] = useBusy();
  /** Ids of deleted messages, which a page requested before the deletion may still hold. */
  const deleted = useRef(new Set<number>());
  const add = useFn((page: ChatMessageRecord[]) => {
    const kept = page.filter(({ id }) => !deleted.current.has(id));
    setLoaded(now => merge(now, kept));
  });

  useEffect(() => {
    // Since the conversation was last open, the user may have written on another phone.
    dispatch(forgetNewest(of));
    let last = store.getState().chatReducer.messages;
    return store.subscribe(() => {
      const { messages, pageOf } = store.getState().chatReducer;
      if (messages === last) return;
      last = messages;
      if (isSame(pageOf, of)) add(messages);
    });
  }, [dispatch, store, of, add]);

  /** Fetches new messages along with the newest `REFRESHED` ones, or the first page while none is loaded. */
  const loadNewer = useFn(async () => {
    const oldest = loaded[Math.min(loaded.length, REFRESHED) - 1];
    setRefreshing(!oldest);
    // Asked from the id before it, as the page holds only what is newer.
    const since = oldest ? oldest.id - 1 : false;
    const page = await dispatch(getChatV2(of, since, 'new', true));
    setFailed(!page);
    setRefreshing(false);
    if (page === null) setOver(await dispatch(isPutOut(of)));
  });

  const loadOlder = useFn(async () => {
    const oldest = loaded.at(-1);
    if (!oldest || !hasOlder || isLoadingOlder) return;
    const page = await whileLoadingOlder(dispatch(getChatV2(of, oldest.id, 'old')));
    if (page) add(page);
    // Only an empty page is the end: one that failed is asked for again.
    if (page && page.length === 0) setOlder(false);
  });

  const remove = (id: number) => {
    deleted.current.add(id);
    setLoaded(now => now.filter(message => message.id !== id));
  };

  return {
    ...{ loaded, isRefreshing, isLoadingOlder, hasFailed, loadNewer, loadOlder, remove },
    /** Whether the user no longer takes part in the conversation. */
    isOver,
  };
};
