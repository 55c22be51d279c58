import { getImageSource } from '../../components/avatars';
import { SwipeRow } from '../../components/SwipeRow';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import { openContact } from '../open';
import type { ContactRecord } from '../records';
import { removeContact } from '../removeContact';
import { ContactCard } from './ContactCard';

export const ContactRow = ({ data }: { data: ContactRecord }) => {
  const { name, guest, accepted } = data;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  return (
    <SwipeRow title={t('delete')} name={name} onPress={() => dispatch(removeContact(data, 'data'))}>
      <ContactCard
        name={name}
        imageSource={guest ? undefined : getImageSource(data)}
        dot={accepted ? undefined : colors.grey}
        isPending={!accepted}
        onPress={() => dispatch(openContact(data))}
      />
    </SwipeRow>
  );
};
