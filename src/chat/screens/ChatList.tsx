/*
 * Shows the user's chats under a choice of filters, with a search for people on top. What the user
 * types is matched on the phone against the users in the store, and hits take the place of the
 * chats. The store holds the filter and the chat rows, while the search text lives in this screen
 * alone. A change of filter, a pull on the list and a signal from the store each fetch the summary
 * again, and leaving the screen does so once more.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { refreshAll } from '../../api/refreshAll';
import { getImageSource } from '../../components/avatars';
import { BottomNavigation } from '../../components/BottomNavigation';
import { column } from '../../components/column';
import { BigButton } from '../../components/form/BigButton';
import { List } from '../../components/List';
import { Participant } from '../../components/Participant';
import { RowPress } from '../../components/RowPress';
import { ScreenFrame } from '../../components/ScreenFrame';
import { SearchInput } from '../../components/SearchInput';
import { SectionTitle } from '../../components/SectionTitle';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { useFresh } from '../../components/useFresh';
import { openChatWith } from '../../contacts/open';
import { useRedrawMarkers } from '../../map/useRedrawMarkers';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { getChatBadges, getChatSummary, searchUsers } from '../actions';
import { ChatListRender } from '../components/ChatListRender';
import { ConnectedUsers } from '../components/ConnectedUsers';
import type { ChatFilter, ChatUserRecord } from '../records';
import { openConversation$, rawChatBadges$, shownChats$ } from '../selectors';
import { resetChatMessages, setActiveChatFilterType, setActiveChatType } from '../setters';

/**
 * The order of these keys is the order of the filter buttons. Each value also serves as the key
 * for a label, a symbol and a badge count, so a new filter needs an entry in each of them.
 */
export const chatTypes = { all: 'all', team: 'team', user: 'user', group: 'group' } as const;

/** The filters' symbols. `BottomNavigation` colours them, whatever colour their names tell. */
const symbols = {
  all: images.NavChatOrange,
  team: images.NavTeamChatGrey,
  user: images.NavHunterChatGrey,
  group: images.NavGroupChatGrey,
};

const Filters = ({ onChange }: { onChange: (filter: ChatFilter) => void }) => {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const active = useAppSelector(({ chatReducer }) => chatReducer.activeFilterType);
  const badges = useAppSelector(rawChatBadges$);
  // Object.values keeps the literal types because of `as const`, so the compiler checks that each
  // filter has its symbol and badge.
  const data = Object.values(chatTypes).map(filter => ({
    label: t(`chatTypes.${filter}`),
    image: symbols[filter],
    isActive: filter === active,
    badges: badges[filter],
    onPress: () => onChange(filter),
  }));
  return <BottomNavigation data={data} containerStyle={{ paddingBottom: bottom }} />;
};

/**
 * Holds no state: the parent decides which users are hits and what a press does. Ids become
 * strings because the list wants string keys.
 */
const Found = ({
  users,
  onPress,
}: Record<'users', ChatUserRecord[]> & { onPress: (user: ChatUserRecord) => void }) => {
  const { t } = useTranslation();
  return (
    <List
      data={users}
      keyExtractor={({ id }) => String(id)}
      contentContainerStyle={styles.found}
      ListHeaderComponent={<SectionTitle>{t('hunters')}</SectionTitle>}
      renderItem={({ item }) => (
        <ShadowWrapper viewStyle={styles.card}>
          <RowPress
            accessibilityLabel={item.name}
            style={styles.card}
            onPress={() => onPress(item)}
          >
            <Participant showName name={item.name} imageSource={getImageSource(item)} />
          </RowPress>
        </ShadowWrapper>
      )}
    />
  );
};

/**
 * Upper and lower case count as equal, and a hit inside a word is enough: "ANN" finds "Joanna". A
 * user without an email is matched by name alone. An empty pattern would match everybody, since
 * each text includes the empty one, so the caller must rule it out first.
 */
const isFoundBy =
  (pattern: string) =>
  ({ name, email = '' }: ChatUserRecord) =>
    [name, email].some(text => text.toLowerCase().includes(pattern.toLowerCase()));

/** Runs when the list closes. A conversation that was opened from elsewhere meanwhile keeps its kind. */
const leave = (): Step => (dispatch, getState) => {
  // openConversation$ picks the team, the group or the user by the active type. A reset to 'all'
  // while a group is open would make it look at the active user instead.
  if (!openConversation$(getState())) dispatch(setActiveChatType('all'));
  dispatch(refreshAll([getChatSummary()]));
};

const ChatList = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const chats = useAppSelector(shownChats$);
  const users = useAppSelector(({ chatReducer }) => chatReducer.searchedUsers);
  const { activeFilterType, fetchNewPortion } = useAppSelector(state => state.chatReducer);
  const isConnected = useAppSelector(state => state.settingsReducer.hasNetworkConnection);
  const [pattern, setPattern] = useState('');
  // Without a pattern there are no hits, and the chats show. The same happens when nobody matches,
  // so a vain search leaves the chats in view instead of an empty list.
  const found = pattern ? users.filter(isFoundBy(pattern)) : [];

  // Gives back one promise for both requests, so that the list's refresh can wait until badges and
  // rows are there.
  const load = () => Promise.all([dispatch(getChatBadges()), dispatch(getChatSummary())]);
  useFresh(
    () => {
      // Not awaited, so the stored messages are reset at once and not after the answers.
      load();
      dispatch(resetChatMessages());
    },
    undefined,
    fetchNewPortion,
  );
  // Asks for users with an empty pattern when the connection returns, because typing sends no
  // request and can only find those who are already in the store.
  useOnChange(isConnected, () => {
    if (isConnected) dispatch(searchUsers(''));
  });
  useEffect(() => () => dispatch(leave()), [dispatch]);
  useRedrawMarkers();

  // The filter goes into the store first. getChatSummary is handed no filter here, and shownChats$
  // picks the matching rows from the last list right away, until the filter's own list has come.
  // The search text is cleared because hits would hide the chats of the new filter.
  const filter = (type: ChatFilter) => {
    dispatch(setActiveChatFilterType(type));
    dispatch(getChatSummary());
    setPattern('');
  };
  // Clearing the text first means that the user comes back to the chats and not to the old hits.
  const open = ({ id, name }: ChatUserRecord) => {
    setPattern('');
    dispatch(openChatWith(id, name));
  };

  return (
    <ScreenFrame bgFill title={t(`chatTitles.${activeFilterType}`)}>
      <SearchInput
        placeholder={t('searchUser')}
        value={pattern}
        onChangeText={setPattern}
        containerStyle={styles.search}
      />
      {found.length > 0 ? (
        <Found users={found} onPress={open} />
      ) : (
        <>
          <View>
            <ConnectedUsers onUserPress={open} />
          </View>
          {activeFilterType === 'group' && (
            <View style={styles.create}>
              <BigButton onPress={() => navigate('GroupChatForm')}>
                {t('button.createGroupChat')}
              </BigButton>
            </View>
          )}
          <ChatListRender data={chats} onRefresh={load} />
        </>
      )}
      <Filters onChange={filter} />
    </ScreenFrame>
  );
};

/**
 * `card` styles both the shadow and the pressable row inside it, so their corners stay alike.
 */
const styles = StyleSheet.create({
  search: { ...column, padding: 16, paddingBottom: 8 },
  create: { ...column, paddingHorizontal: 16, paddingVertical: 8 },
  found: { padding: 16, paddingTop: 4, gap: 10 },
  card: { borderRadius: 10, backgroundColor: colors.white },
});

export default ChatList;
