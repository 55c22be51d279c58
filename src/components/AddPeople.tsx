/*
 * Lets somebody search for people, pick several and add them to a group. Typed text goes through
 * `useSearch`, whose result is filtered by `isOffered` and shown in the picker. The picked people
 * are kept apart from the result, and `send` hands them to `add`. The screen closes on success and
 * stays open with its selection on failure.
 */
import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextKey } from '../resources/i18n';
import { useBusy, useFn, useMounted } from '../resources/utils/hooks';
import { column } from './column';
import { BigButton } from './form/BigButton';
import { ScreenFrame } from './ScreenFrame';
import { SearchInput } from './SearchInput';
import { SelectionPreview } from './SelectionPreview';
import { hideToast, showFailure } from './toast';
import type { UserEntry } from './UserList';
import { UserPicker } from './UserPicker';

/** The pause after the last typed letter before a search begins. */
const PAUSE_MS = 1000;

type Find<User> = (pattern: string) => Promise<User[] | false>;

/** Searches for the typed text after a pause, and lists everybody at first. */
export const useSearch = <User,>(find: Find<User>) => {
  const [found, setFound] = useState<User[]>([]);
  const [isLoading, setLoading] = useState(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The pattern asked for last. It is a ref, so an answer that comes late compares itself with the
  // newest request and not with the one of its own render.
  const latest = useRef('');

  const load = useFn(async (pattern: string) => {
    latest.current = pattern;
    setLoading(true);
    const users = await find(pattern);
    // Answers can overtake each other. If "an" is answered after "anna" was asked for, its users
    // are dropped, and `isLoading` stays true until the answer for "anna" is there.
    if (latest.current !== pattern) return;
    // `false` from `find` keeps the former list on show. An empty array counts as an answer and
    // empties the list.
    if (users) setFound(users);
    setLoading(false);
  });
  useEffect(() => {
    load('');
    return () => clearTimeout(timer.current);
  }, [load]);

  const search = (pattern: string) => {
    // Each letter starts the pause anew, so quick typing leads to one search, for the last text.
    clearTimeout(timer.current);
    timer.current = setTimeout(load, PAUSE_MS, pattern);
  };
  return { found, isLoading, search, load: () => load('') };
};

type Props<User extends UserEntry> = Pick<
  ComponentProps<typeof UserPicker<User>>,
  'keyOf' | 'read' | 'emptyText'
> & {
  title: string;
  placeholder: string;
  find: Find<User>;
  /** Whether a person can be picked, as somebody who is in the group already can't. */
  isOffered: (user: User) => unknown;
  /** Adds the people. Gives true when they are in the group; the screen then closes. */
  add: (chosen: User[]) => Promise<boolean>;
  failure: TextKey;
};

/** The screen on which people are found and picked for a group. */
export const AddPeople = <User extends UserEntry>({
  title,
  placeholder,
  find,
  isOffered,
  add,
  failure,
  ...picker
}: Props<User>) => {
  const { goBack } = useNavigation();
  const isMounted = useMounted();
  const { found, isLoading, search, load } = useSearch(find);
  // Whole users and not only keys, so that the preview can still show somebody whom a later search
  // no longer finds.
  const [chosen, setChosen] = useState<User[]>([]);
  const [isSending, whileSending] = useBusy();

  const send = async () => {
    hideToast();
    const isDone = await whileSending(add(chosen));
    // The user may have left before the answer came. The message then carries the title to tell
    // what failed, and `goBack` is left out, as it would close another screen.
    if (!isDone) showFailure(failure, { about: isMounted() ? undefined : title });
    else if (isMounted()) goBack();
  };

  return (
    <ScreenFrame bgFill title={title}>
      <SearchInput placeholder={placeholder} onChangeText={search} containerStyle={styles.search} />
      <SelectionPreview
        data={chosen}
        onRemove={user => !isSending && setChosen(chosen.filter(other => other !== user))}
      />
      <UserPicker
        {...picker}
        users={found.filter(isOffered)}
        chosen={chosen}
        onChange={setChosen}
        disabled={isLoading || isSending}
        refreshing={isLoading}
        load={load}
        style={{ flex: 1 }}
        containerStyle={styles.list}
      />
      <View style={styles.button}>
        <BigButton loading={isSending} disabled={chosen.length === 0} onPress={send}>
          {title}
        </BigButton>
      </View>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  search: { ...column, padding: 16 },
  list: { paddingHorizontal: 16, paddingVertical: 8 },
  button: { ...column, padding: 16 },
});
