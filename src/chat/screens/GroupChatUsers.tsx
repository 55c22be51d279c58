import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { column } from '../../components/column';
import { BigButton } from '../../components/form/BigButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { SearchInput } from '../../components/SearchInput';
import { SelectionPreview } from '../../components/SelectionPreview';
import { hideToast, showFailure } from '../../components/toast';
import { UserPicker } from '../../components/UserPicker';
import { useTranslation } from '../../resources/i18n';
import { useParams } from '../../resources/navigation';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { getChat } from '../actions';
import { useUserSearch } from '../components/useUserSearch';
import { addChatGroupUsers } from '../groupActions';
import type { ChatUserRecord } from '../records';

const GroupChatUsers = () => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const { groupId, members } = useParams<'GroupChatUsers'>();
  const { users, isLoading, load, search } = useUserSearch();
  const [chosen, setChosen] = useState<ChatUserRecord[]>([]);
  const [isSending, setSending] = useState(false);
  const others = users.filter(({ id }) => members.every(member => member.id !== id));

  const add = async () => {
    setSending(true);
    hideToast();
    const ids = chosen.map(({ id }) => id);
    const isDone = await dispatch(addChatGroupUsers(groupId, ids));
    if (isDone) await dispatch(getChat({ kind: 'group', id: groupId }));
    if (!isMounted()) return;
    setSending(false);
    if (isDone) goBack();
    else showFailure('groupChat.addUsers.error', { lasts: 2500 });
  };

  return (
    <ScreenFrame bgFill title={t('groupChat.addUsers.title')}>
      <SearchInput
        accessibilityLabel={t('searchUser')}
        onChangeText={search}
        containerStyle={styles.search}
      />
      <SelectionPreview
        data={chosen}
        onRemove={user => !isSending && setChosen(chosen.filter(other => other !== user))}
      />
      <UserPicker
        users={others}
        chosen={chosen}
        onChange={setChosen}
        disabled={isLoading || isSending}
        refreshing={isLoading}
        load={load}
        style={{ flex: 1 }}
        containerStyle={styles.list}
      />
      <View style={styles.button}>
        <BigButton loading={isSending} disabled={chosen.length === 0} onPress={add}>
          {t('groupChat.addUsers.title')}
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

export default GroupChatUsers;
