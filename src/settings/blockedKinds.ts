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

/** What shall be blocked, until the backend has answered. */
const wish = createSignal<{ userId?: number; text: string } | undefined>(undefined);

const wishedBy = (userId?: number, last = wish.get()) =>
  last?.userId === userId ? last?.text : undefined;

let writing: Promise<boolean> | undefined;

/** One request at a time, so that the account ends up with what was wished last. */
const write = (): Step<Promise<boolean>> => async (dispatch, getState) => {
  const wished = () => wishedBy(idOf(getState()));
  let [told, isDone] = [wished(), false];
  while (told !== undefined) {
    isDone = await dispatch(updateUserSetting('block_notifications', told));
    const next = wished();
    if (next === told) break;
    told = next;
  }
  writing = undefined;
  wish.set(undefined);
  // Without a wish somebody else has signed in meanwhile.
  if (told !== undefined && !isDone)
    showFailure('errorScreen.somethingWentWrong', { title: 'alarmSettings.title' });
  return isDone;
};

/** Gives true when the backend has it. */
export const changeBlockedKinds =
  (change: (kinds: string[]) => string[]): Step<Promise<boolean>> =>
  (dispatch, getState) => {
    const userId = idOf(getState());
    const kinds = change(listOf(wishedBy(userId) ?? storedIn(getState())));
    wish.set({ userId, text: kinds.join(',') });
    writing ??= dispatch(write());
    return writing;
  };

/** With the changes that are on their way. */
export const useBlockedKinds = () => {
  const wished = wishedBy(useAppSelector(idOf), wish.useValue());
  const stored = useAppSelector(storedIn);
  return listOf(wished ?? stored);
};
