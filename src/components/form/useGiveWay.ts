import { useNavigation } from '@react-navigation/native';
import { useOnChange } from '../../resources/utils/hooks';
import type { FormOf } from './useForm';

type Options<Subject extends object> = {
  form: Pick<FormOf<object>, 'mayLeave'>;
  /** The screen's parameters that say what this form is for. */
  shown: Subject;
  /** The same as they are by now. */
  wanted: Subject;
  show: (wanted: Subject) => void;
};

/**
 * A form that was not saved is offered again also while another one is open on the same screen. That
 * one gives way once its user agrees to lose what he has changed in it.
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
