import { useNavigation } from '@react-navigation/native';
import { useOnChange } from '../../resources/utils/hooks';
import type { FormOf } from './useForm';

type Options<Subject extends object> = {
  form: Pick<FormOf<object>, 'mayLeave'>;
  /** The screen's parameters that say what the open form is for. */
  shown: Subject;
  /** The same parameters as the screen has them now. */
  wanted: Subject;
  show: (wanted: Subject) => void;
};

/**
 * Replaces the open form when the same screen is opened for another one, such as a form that was
 * not saved. Asks first if the user would lose changes.
 */
export const useGiveWay = <Subject extends object>({
  form,
  shown,
  wanted,
  show,
}: Options<Subject>) => {
  const { setParams } = useNavigation();
  const giveWay = async () => {
    if (await form.mayLeave()) show(wanted);
    else setParams(shown);
  };
  useOnChange(JSON.stringify(wanted) === JSON.stringify(shown), isShown => {
    if (!isShown) giveWay();
  });
};
