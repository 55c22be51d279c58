import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ask } from '../../components/ConfirmationModalNew';
import { useFresh } from '../../components/useFresh';
import { useTranslation } from '../../resources/i18n';
import { useFn, useMounted, useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { type GroundChoice, getGroundOptions, type HuntGroundOption } from './grounds';

/** Without a team or a ground there is nothing to plan. */
const useWayToPlan = (lacks: GroundChoice['lacks'], forget: () => void) => {
  const { t } = useTranslation();
  const { navigate, goBack } = useNavigation();
  const isFocused = useIsFocused();
  const explain = async () => {
    if (lacks === 'ground') {
      await ask({ label: t('hunt.createHuntingGround'), confirmText: t('ok') });
      return goBack();
    }
    const isCreating = await ask({
      label: t('hunt.createTeam'),
      confirmText: t('button.create'),
      cancelText: t('button.goBack'),
    });
    if (!isCreating) return goBack();
    // The user may have a team or a ground when he comes back.
    forget();
    navigate('Teams');
  };
  useOnChange(isFocused && lacks, isDue => {
    if (isDue) explain();
  });
};

type Options = {
  chosen?: HuntGroundOption;
  /** False for a hunt that is planned already: it can be called off without a ground. */
  isNew: boolean;
  onLoaded: (options: HuntGroundOption[]) => void;
};

/** The hunting grounds to choose from. `isRead` is false when the grounds could not be read. */
export const useGrounds = ({ chosen, isNew, onLoaded }: Options) => {
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const [choice, setChoice] = useState<GroundChoice>({ options: chosen ? [chosen] : [] });
  const [isRead, setRead] = useState<boolean>();
  const tell = useFn(onLoaded);
  const load = async () => {
    const found = await dispatch(getGroundOptions(choice.options));
    if (!isMounted()) return;
    setRead(found !== false);
    if (!found) return;
    setChoice(found);
    tell(found.options);
  };
  useFresh(load);
  useWayToPlan(isNew ? choice.lacks : undefined, () => setChoice({ options: [] }));
  return { options: choice.options, isRead, load };
};
