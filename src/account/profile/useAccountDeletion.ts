import { useState } from 'react';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { showFailure, showSomethingWrong } from '../toasts';
import { confirmPassword, deleteAccount } from './deleteAccount';

/** All that old passwords have in common with new ones; the backend knows the rest. */
const mayBeRight = (password: string) => password.length >= 8 && /\d/.test(password);

/** The last question before an account goes: its password. */
export const useAccountDeletion = () => {
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const [password, setPassword] = useState('');
  const [isWrong, setWrong] = useState(false);
  const [isBusy, setBusy] = useState(false);

  const confirm = async () => {
    if (!mayBeRight(password)) return setWrong(true);
    setWrong(false);
    setBusy(true);
    const isRight = await dispatch(confirmPassword(password));
    dispatch(logAction({ activityId: activity.accountDeletionConfirmed }));
    if (isRight === undefined) showSomethingWrong();
    // A second press while the account goes would only find it gone.
    if (isRight && !(await dispatch(deleteAccount())))
      showFailure('account.deletionIssue', { title: 'errorScreen.title', lasts: 2500 });
    if (!isMounted()) return;
    setWrong(isRight === false);
    setBusy(false);
  };

  return {
    password,
    /** Passwords hold no blanks; a typed one never shows. */
    change: (text: string) => setPassword(text.replace(/\s/, '')),
    isWrong,
    forgive: () => setWrong(false),
    isBusy,
    confirm,
  };
};
