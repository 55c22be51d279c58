import { useState } from 'react';
import { RefreshControl, SectionList, StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getContacts } from '../actions';
import type { ContactRecord, ContactSection } from '../records';
import { ContactRow } from './ContactRow';

/** By name, number or address; sections in which nobody fits are left out. */
const filter = (sections: ContactSection[], search: string) => {
  const wanted = search.toLowerCase();
  const fits = ({ name, phone, email }: ContactRecord) =>
    [name, phone, email].some(value => value?.toLowerCase().includes(wanted));
  return sections
    .map(({ title, data }) => ({ title, data: wanted ? data.filter(fits) : data }))
    .filter(({ data }) => data.length > 0);
};

export const ContactList = ({ search }: { search: string }) => {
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
    <SectionList
      style={{ flex: 1 }}
      sections={filter(contacts, search)}
      keyExtractor={({ id, guest }) => `${guest ? 'guest' : 'user'} ${id}`}
      initialNumToRender={100}
      stickySectionHeadersEnabled={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={styles.list}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
      renderSectionHeader={({ section: { title } }) => <Text style={styles.title}>{title}</Text>}
      renderItem={({ item }) => <ContactRow data={item} />}
      ItemSeparatorComponent={Gap}
    />
  );
};

const Gap = () => <View style={{ height: 8 }} />;

const styles = StyleSheet.create({
  list: {
    paddingHorizontal: 16,
    paddingBottom: 20,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
  },
  title: {
    fontFamily: 'Roboto-Medium',
    fontSize: 15,
    color: colors.textLight,
    marginTop: 10,
    marginBottom: 6,
    marginLeft: 6,
  },
});
