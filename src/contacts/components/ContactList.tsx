import { useState } from 'react';
import { RefreshControl } from 'react-native';
import { EmptyList } from '../../components/EmptyList';
import { useTranslation } from '../../resources/i18n';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getContacts } from '../actions';
import { ContactRow } from './ContactRow';
import { SectionedContacts } from './SectionedContacts';

export const ContactList = ({ search }: { search: string }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const contacts = useAppSelector(state => state.contactsReducer.contacts);
  const [refreshing, setRefreshing] = useState(false);

  const refresh = async () => {
    setRefreshing(true);
    await dispatch(getContacts());
    if (isMounted()) setRefreshing(false);
  };

  return (
    <SectionedContacts
      sections={contacts}
      search={search}
      keyExtractor={({ id, guest }) => `${guest ? 'guest' : 'user'} ${id}`}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
      ListEmptyComponent={
        <EmptyList read="getContacts">{search ? t('search.nothingFound') : null}</EmptyList>
      }
      renderItem={({ item }) => <ContactRow data={item} />}
    />
  );
};
