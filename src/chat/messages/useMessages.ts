import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useFn } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { keepIdentity } from '../../store/keepIdentity';
import type { RootState } from '../../store/types';
import { getChatV2 } from '../actions';
import { isPutOut } from '../endChat';
import { type ChatMessageRecord, type Conversation, isSame } from '../records';
import { forgetNewest } from '../sending/newest';

/** Marks on messages further back are not asked for again: on a weak signal that would take ages. */
const REFRESHED = 200;

/** Lays a page into what is there already, the newest first. Messages that did not change stay the same. */
export const merge = (loaded: ChatMessageRecord[], page: ChatMessageRecord[]) => {
  const byId = new Map([...loaded, ...page].map(message => [message.id, message]));
  return keepIdentity(
    loaded,
    [...byId.values()].sort((one, other) => other.id - one.id),
  );
};

/** All messages of a conversation that have come so far, whoever has asked for their pages. */
export const useMessages = (of: Conversation) => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const [loaded, setLoaded] = useState<ChatMessageRecord[]>([]);
  const [hasOlder, setOlder] = useState(true);
  const [isRefreshing, setRefreshing] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const [isOver, setOver] = useState(false);
  const [isLoadingOlder, setLoadingOlder] = useState(false);
  /** A page that was asked for before the deletion may still hold them. */
  const deleted = useRef(new Set<number>());

  useEffect(() => {
    // Texts may have been written on another phone since it was last open.
    dispatch(forgetNewest(of));
    let last = store.getState().chatReducer.messages;
    return store.subscribe(() => {
      const { messages, pageOf } = store.getState().chatReducer;
      if (messages === last) return;
      last = messages;
      const page = messages.filter(({ id }) => !deleted.current.has(id));
      if (isSame(pageOf, of)) setLoaded(now => merge(now, page));
    });
  }, [dispatch, store, of]);

  /** The first page, as long as there is none. */
  const loadNewer = useFn(async () => {
    const since = loaded[Math.min(loaded.length, REFRESHED) - 1];
    setRefreshing(!since);
    const page = await dispatch(getChatV2(of, since?.id ?? false, 'new', true));
    setFailed(!page);
    setRefreshing(false);
    if (page === null) setOver(await dispatch(isPutOut(of)));
  });

  const loadOlder = useFn(async () => {
    const oldest = loaded.at(-1);
    if (!oldest || !hasOlder || isLoadingOlder) return;
    setLoadingOlder(true);
    const page = await dispatch(getChatV2(of, oldest.id, 'old'));
    setLoadingOlder(false);
    // One that failed is asked for again.
    if (page && page.length === 0) setOlder(false);
  });

  const remove = (id: number) => {
    deleted.current.add(id);
    setLoaded(now => now.filter(message => message.id !== id));
  };

  return {
    ...{ loaded, isRefreshing, isLoadingOlder, hasFailed, loadNewer, loadOlder, remove },
    /** The user takes part no longer. */
    isOver,
  };
};
