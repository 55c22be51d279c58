import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { useForm } from '../../components/form/useForm';
import type { PhotoChange } from '../../components/photos';
import { showFailure, showSuccess } from '../../components/toast';
import { useTranslation } from '../../resources/i18n';
import { usePicked } from '../../resources/navigation';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getUser } from '../actions';
import { userData$ } from '../selectors';
import { NO_ICON, openProfile, type Profile, profileRules, storedProfile } from './profileForm';
import { type SaveFailure, saveProfile } from './saveProfile';

/** Fields whose errors wait for a try to save: nobody is told off while he still types his name. */
const names = ['firstName', 'lastName'];

/** The profile form: what it holds, and the ways to save or to leave it. */
export const useProfile = () => {
  const { t } = useTranslation();
  const { navigate, goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const user = useAppSelector(userData$);

  const form = useForm<Profile & { photo?: PhotoChange }, SaveFailure | undefined>({
    start: openProfile(user),
    rules: profileRules,
    stored: storedProfile(user),
    shows: ({ isTried, isChanged }, name) => isTried || (isChanged && !names.includes(name)),
    keptAs: ['Account'],
    send: async ({ photo, ...profile }) => {
      const failure = await dispatch(saveProfile(profile, photo));
      // Shown even if the user has left the form meanwhile: he counts on what he has saved.
      if (!failure) showSuccess('account.saveSuccess');
      return failure;
    },
    isDone: failure => !failure,
    onAnswer: failure => {
      if (failure) showFailure(failure, { lasts: 2500 });
      else navigate('Map');
    },
  });

  useEffect(() => {
    dispatch(getUser());
  }, [dispatch]);

  useOnChange(user, now => form.rebase(openProfile(now)));
  // A picked photo takes the avatar's place.
  usePicked('photo', photo => form.change({ icon: NO_ICON, photo }));

  const pressSave = () => {
    const { phone, country } = form.values;
    const payload = JSON.stringify({ name: user.name, phone, country });
    dispatch(logAction({ activityId: activity.profileSavePressed, payload }));
    form.submit();
  };

  const leave = () => {
    if (form.isBusy || !form.isChanged) return goBack();
    ConfirmationModalNew.show({
      label: t('account.changesLost.title'),
      messages: [{ message: t('account.changesLost.message') }],
      confirmText: t('button.save'),
      onConfirm: () => form.submit(),
      cancelText: t('button.discard'),
      onCancel: () => {
        ConfirmationModalNew.hide();
        goBack();
      },
    });
  };

  return { form, pressSave, leave };
};
