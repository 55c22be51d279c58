import { memo } from 'react';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getContacts } from '../actions';
import { ContactRow } from './ContactRow';
import { SectionedContacts } from './SectionedContacts';

export const ContactList = memo(({ search }: { search: string }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const contacts = useAppSelector(state => state.contactsReducer.contacts);
  return (
    <SectionedContacts
      sections={contacts}
      search={search}
      keyExtractor={({ id, guest }) => `${guest ? 'guest' : 'user'} ${id}`}
      load={() => dispatch(getContacts())}
      read="getContacts"
      emptyText={search ? t('search.nothingFound') : null}
      renderItem={({ item }) => <ContactRow data={item} />}
    />
  );
});
