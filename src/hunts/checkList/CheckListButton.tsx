/*
 * Draws a round button that leads to the check list of a hunt and notes in the log where the user
 * came from.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { RoundButton } from '../../components/RoundButton';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { navigate } from '../../resources/navigation';
import { useAppDispatch } from '../../store/hooks';
import { note } from './actions';

/** Opens the check list, for those who take part in the hunt. */
export const CheckListButton = ({ from }: { from: 'hunt card' | 'hunt details' }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // `from` goes into the note word for word, as in "to checklist from hunt card", so changing its
  // values changes what is logged.
  const press = () => {
    navigate('HuntCheckList');
    dispatch(note({ action: `to checklist from ${from}` }));
  };
  return (
    <RoundButton label={t('hunt.checkList.title')} size={45} onPress={press}>
      <MaterialCommunityIcons name="clipboard-check-outline" size={25} color={colors.white} />
    </RoundButton>
  );
};
