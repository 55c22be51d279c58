import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import type { PickedPhoto } from '../../components/photos';
import { useForm } from '../../components/useForm';
import { useTranslation } from '../../resources/i18n';
import type { MainParams } from '../../resources/navigation';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getUser } from '../actions';
import { chooseCountry } from '../fields/chooseCountry';
import { useFieldOrder } from '../fields/useFieldOrder';
import { userData$ } from '../selectors';
import { showFailure, showSuccess } from '../toasts';
import { NO_ICON, openProfile, type Profile, profileRules, storedProfile } from './profileForm';
import { type PhotoChange, saveProfile } from './saveProfile';

const fieldOrder: (keyof Profile)[] = [
  'firstName',
  'lastName',
  'address',
  'zipcode',
  'city',
  'phone',
];
/** Nobody is told off for his name before he is done with it. */
const names = ['firstName', 'lastName'];

/** The profile form: what it holds, and the ways to save or to leave it. */
export const useProfile = () => {
  const { t } = useTranslation();
  const { navigate, goBack } = useNavigation();
  const { params } = useRoute<RouteProp<MainParams, 'Account'>>();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const user = useAppSelector(userData$);
  const [photo, setPhoto] = useState<PhotoChange>();
  const [isSaving, setSaving] = useState(false);
  const form = useForm<Profile>({
    start: openProfile(user),
    rules: profileRules,
    stored: storedProfile(user),
    shows: ({ isTried, isChanged }, name) =>
      isTried || (isChanged && !names.includes(String(name))),
  });
  const { order, focus } = useFieldOrder(fieldOrder);

  useEffect(() => {
    dispatch(getUser()).catch(() => undefined);
  }, [dispatch]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new record is the occasion
  useEffect(() => form.rebase(openProfile(user)), [user]);

  const picked = params?.photo as PickedPhoto | undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: taken over when it comes
  useEffect(() => {
    if (picked) changePicture(NO_ICON, picked);
  }, [picked]);

  /** A photo and an avatar rule each other out. */
  const changePicture = (icon: string, next: PhotoChange) => {
    form.change({ icon });
    setPhoto(next);
  };

  const save = async (profile: Profile) => {
    setSaving(true);
    const failure = await dispatch(saveProfile(profile, photo));
    if (isMounted()) setSaving(false);
    if (failure) return showFailure(failure, { lasts: 2500 });
    if (isMounted()) navigate('Map');
    showSuccess('account.saveSuccess');
  };
  const submit = () => {
    if (!isSaving) form.submit(save, focus);
  };

  const pressSave = () => {
    const { phone, country } = form.values;
    const payload = JSON.stringify({ name: user.name, phone, country });
    dispatch(logAction({ activityId: activity.profileSavePressed, payload }));
    submit();
  };

  const leave = () => {
    if (!form.isChanged && photo === undefined) return goBack();
    ConfirmationModalNew.show({
      label: t('account.changesLost.title'),
      messages: [{ message: t('account.changesLost.message') }],
      confirmText: t('button.save'),
      onConfirm: submit,
      cancelText: t('button.discard'),
      onCancel: () => {
        ConfirmationModalNew.hide();
        goBack();
      },
    });
  };

  return {
    form,
    order,
    shownPhoto: photo === undefined ? user.photo : photo,
    changePicture,
    chooseCountry: chooseCountry(form),
    isSaving,
    pressSave,
    leave,
  };
};
