import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { column } from '../../components/column';
import { BigButton } from '../../components/form/BigButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { SearchInput } from '../../components/SearchInput';
import { SelectionPreview } from '../../components/SelectionPreview';
import { showFailure } from '../../components/toast';
import { useTranslation } from '../../resources/i18n';
import { useFn, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { ContactPicker } from '../components/ContactPicker';
import { getContactsForGroup, updateContactGroupContacts } from '../groupActions';
import type { ContactRecord } from '../records';

/** Milliseconds after the last letter. */
const PAUSE = 1000;

/** Whoever could still join the open group. */
const useCandidates = (groupId: number) => {
  const dispatch = useAppDispatch();
  const [isLoading, setLoading] = useState(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const load = useFn(async (pattern?: string) => {
    setLoading(true);
    await dispatch(getContactsForGroup(groupId, pattern));
    setLoading(false);
  });
  useEffect(() => {
    load();
    return () => clearTimeout(timer.current);
  }, [load]);

  const search = (text: string) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(load, PAUSE, text);
  };
  return { isLoading, load, search };
};

const ContactsForGroup = () => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const candidates = useAppSelector(state => state.contactsReducer.contactsForGroup);
  const groupId = useAppSelector(state => state.contactsReducer.activeGroup?.id) ?? 0;
  const { isLoading, load, search } = useCandidates(groupId);
  const [chosen, setChosen] = useState<ContactRecord[]>([]);
  const [isSending, setSending] = useState(false);

  const add = async () => {
    setSending(true);
    const ids = chosen.flatMap(({ contact_user_id }) => contact_user_id ?? []);
    const isDone = await dispatch(updateContactGroupContacts(groupId, ids));
    if (!isMounted()) return;
    setSending(false);
    if (isDone) goBack();
    else showFailure('contacts.errorMessage');
  };

  return (
    <ScreenFrame bgFill title={t('groups.addContacts')}>
      <SearchInput
        placeholder={t('contacts.searchContacts')}
        onChangeText={search}
        containerStyle={styles.search}
      />
      <SelectionPreview
        data={chosen}
        onRemove={contact => !isSending && setChosen(chosen.filter(other => other !== contact))}
      />
      <ContactPicker
        contacts={candidates}
        chosen={chosen}
        onChange={setChosen}
        disabled={isLoading || isSending}
        refreshing={isLoading}
        load={load}
        style={{ flex: 1 }}
        containerStyle={styles.list}
        read="getContactsForGroup"
        emptyText={t('contacts.noContactsToAdd')}
      />
      <View style={styles.button}>
        <BigButton loading={isSending} disabled={chosen.length === 0} onPress={add}>
          {t('groups.addContacts')}
        </BigButton>
      </View>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  search: { ...column, padding: 16 },
  list: { paddingHorizontal: 16, paddingVertical: 8 },
  button: { ...column, padding: 16 },
});

export default ContactsForGroup;
