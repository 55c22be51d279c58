import { updateUserSetting } from '../account/actions';
import { showFailure } from '../components/toast';
import { createSignal } from '../resources/utils/createSignal';
import { useAppSelector } from '../store/hooks';
import type { RootState, Step } from '../store/types';

const listOf = (text?: string) => (text ?? '').split(',').filter(Boolean);

const idOf = ({ userReducer }: RootState) => userReducer.data.id;
const storedIn = ({ userReducer }: RootState) => userReducer.data.block_notifications;

/** The kinds of notifications that the backend doesn't send to the user, as it has confirmed. */
export const blockedKinds = (state: RootState) => listOf(storedIn(state));

/** The kinds that the user has chosen to block, until the backend has answered. */
const pendingChange = createSignal<{ userId?: number; text: string } | undefined>(undefined);

const pendingOf = (userId?: number, last = pendingChange.get()) =>
  last?.userId === userId ? last?.text : undefined;

let writing: Promise<boolean> | undefined;

/** One request at a time, so that the account ends up with the user's last choice. */
const write = (): Step<Promise<boolean>> => async (dispatch, getState) => {
  const pending = () => pendingOf(idOf(getState()));
  let [told, isDone] = [pending(), false];
  while (told !== undefined) {
    isDone = await dispatch(updateUserSetting('block_notifications', told));
    const next = pending();
    if (next === told) break;
    told = next;
  }
  writing = undefined;
  pendingChange.set(undefined);
  // Without a pending change somebody else has signed in meanwhile.
  if (told !== undefined && !isDone)
    showFailure('errorScreen.somethingWentWrong', { title: 'alarmSettings.title' });
  return isDone;
};

/** Gives true when the backend has stored the change. */
export const changeBlockedKinds =
  (change: (kinds: string[]) => string[]): Step<Promise<boolean>> =>
  (dispatch, getState) => {
    const userId = idOf(getState());
    const kinds = change(listOf(pendingOf(userId) ?? storedIn(getState())));
    pendingChange.set({ userId, text: kinds.join(',') });
    writing ??= dispatch(write());
    return writing;
  };

/** The blocked kinds, with the changes that are still on their way to the backend. */
export const useBlockedKinds = () => {
  const pending = pendingOf(useAppSelector(idOf), pendingChange.useValue());
  const stored = useAppSelector(storedIn);
  return listOf(pending ?? stored);
};
