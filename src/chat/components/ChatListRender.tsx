/*
 * Draws the chats as a list with one row for each summary record. A row derives its kind from the
 * record, and the name, the prefix of the message, the ids and the swipe button's title all follow
 * from that kind. A press stores the choice and goes to the chat, while a swipe offers to end it.
 * The records come from the parent, which also passes the function that loads them again. A
 * further kind of chat would have to be handled in each of these places.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { userData$ } from '../../account/selectors';
import { storedPicture } from '../../api/storedPicture';
import { getImageSource } from '../../components/avatars';
import { List } from '../../components/List';
import { useOverlay } from '../../components/OverlayProvider';
import { type ImageSource, isRemote } from '../../components/Participant';
import { RowPress } from '../../components/RowPress';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { SwipeRow } from '../../components/SwipeRow';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { useTimezone } from '../../resources/timezones';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { endChat, idOf } from '../endChat';
import { chooseChat } from '../open';
import { type ChatSummaryRecord, chatTypeDetect } from '../records';

/**
 * A picture that `isRemote` accepts is cut to a circle by a radius of half its size, 25 for a size
 * of 50. Others keep their own outline.
 */
const Face = ({ source, size }: { source: ImageSource; size: number }) => (
  <Picture
    source={source}
    style={{ width: size, height: size, borderRadius: isRemote(source) ? size / 2 : 0 }}
  />
);

/** Shows two of a group's members. The user himself is one of them only in a group of two. */
const GroupFaces = ({ users = [] }: Pick<ChatSummaryRecord, 'users'>) => {
  const { id: userId } = useAppSelector(userData$);
  // From the members me, A and B the filter leaves A and B. From A and me nobody is taken out,
  // since otherwise only one face would remain.
  const [first, second] = users.length > 2 ? users.filter(({ id }) => id !== userId) : users;
  // Also reached with an empty list or a single member: two faces are needed for the overlapping
  // pair.
  if (!second) return <Face source={pictures.HuntingTeam} size={50} />;
  // The second member is drawn first, so the first one lies on top where they overlap.
  return (
    <>
      <View style={styles.behind}>
        <Face source={getImageSource(second)} size={35} />
      </View>
      <View style={styles.before}>
        <Face source={getImageSource(first)} size={38} />
      </View>
    </>
  );
};

const Avatar = ({ item }: { item: ChatSummaryRecord }) => {
  // Without a separate record for the partner, the summary itself supplies the picture. The
  // default steps in for undefined only, not for null.
  const { photo, contragent = item } = item;
  // The team is tested first, so a team's record shows the team photo even if it also lists users.
  if (item.team_id) {
    const source = storedPicture('team/photo/thumbs', photo) ?? pictures.HuntingTeam;
    return <Face source={source} size={50} />;
  }
  if (item.users) return <GroupFaces users={item.users} />;
  return <Face source={getImageSource(contragent)} size={50} />;
};

/**
 * Looks up the name in the field that belongs to the record's kind. The fallback covers a record
 * in which that field is missing, because the name also serves as a label for screen readers.
 */
const nameOf = (item: ChatSummaryRecord) =>
  ({ team: item.team_name, group: item.name, user: item.user_name })[chatTypeDetect(item)] ?? '';

/** A chat in the list. A swipe uncovers the button that deletes or leaves the chat. */
export const RenderItemComponent = ({ item }: { item: ChatSummaryRecord }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { navigate } = useNavigation();
  const { showOverlay, hideOverlay } = useOverlay();
  const { id: userId } = useAppSelector(userData$);
  const time = useTimezone(item.created);
  const kind = chatTypeDetect(item);
  const name = nameOf(item);
  // `user_id` is who wrote last, but in a group the owner.
  const isMine = item.user_id === userId;
  // The user's own "Hi" gets the word for "you" and a colon in front, in a chat with one partner
  // as well as in a team. A group's message stays bare, as `isMine` says nothing about its writer.
  const message = `${isMine && kind !== 'group' ? `${t('you')}: ` : ''}${item.message}`;
  const news = item.unseen_messages;

  const open = () => {
    // For a single partner the chat is opened by the receiver's id, while `end` below passes
    // `idOf(item)` for every kind. The two must not be swapped without checking what each action
    // expects.
    const id = kind === 'user' ? (item.receiver_id ?? 0) : idOf(item);
    // The choice has to be dispatched before the navigation, which hands no parameters to the
    // screen.
    dispatch(chooseChat({ kind, id, name }));
    navigate('Chat');
  };
  const end = async () => {
    // `isMine` can stand for ownership because a group's `user_id` is its owner. The overlay is
    // shown only when `endChat` calls `onSure`, but it is hidden whenever the promise resolves,
    // whether it was shown or not.
    await dispatch(endChat({ kind, id: idOf(item), isOwner: isMine, onSure: () => showOverlay() }));
    hideOverlay();
  };
  // Only a group that belongs to somebody else is left. The user's own group, a team and a chat
  // with one partner all get the title for deleting.
  return (
    <SwipeRow
      title={t(kind === 'group' && !isMine ? 'button.leave' : 'delete')}
      name={name}
      onPress={end}
    >
      <ShadowWrapper viewStyle={styles.card}>
        <RowPress
          accessibilityLabel={name}
          accessibilityValue={{
            text: news > 0 ? `${t('channels.userChats')}: ${news}. ${message}` : message,
          }}
          style={styles.row}
          onPress={open}
        >
          <View style={styles.avatar}>
            <Avatar item={item} />
          </View>
          <View style={styles.texts}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            <Text numberOfLines={1} style={styles.message}>
              {message}
            </Text>
          </View>
          <View style={styles.end}>
            {time && <Text style={styles.time}>{time}</Text>}
            {news > 0 && (
              <View style={styles.news}>
                <Text style={styles.count}>{news}</Text>
              </View>
            )}
          </View>
        </RowPress>
      </ShadowWrapper>
    </SwipeRow>
  );
};

type Props = { data: ChatSummaryRecord[]; onRefresh: () => Promise<unknown> };

/**
 * The kind is part of the key because ids of different kinds may coincide. A team 7 and a group 7
 * become "team 7" and "group 7", where the bare number would give React the same key twice.
 */
export const ChatListRender = ({ data, onRefresh }: Props) => (
  <List
    data={data}
    keyExtractor={row => `${chatTypeDetect(row)} ${idOf(row)}`}
    load={onRefresh}
    read="getChatSummary"
    contentContainerStyle={styles.list}
    renderItem={({ item }) => <RenderItemComponent item={item} />}
  />
);

/**
 * The two faces of a group share the avatar's box of 50. The rear one takes 35 at the top right.
 * The front one takes 38 plus a border of 2 on both sides, 42 in all, at the bottom left, and its
 * radius of 21 is half of that. The white border separates the faces where they overlap. Whoever
 * changes a face's size has to change the radius too.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingVertical: 10, gap: 8 },
  card: { borderRadius: 10, backgroundColor: colors.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 65,
    paddingHorizontal: 10,
    borderRadius: 10,
  },
  avatar: { width: 50, height: 50 },
  behind: { position: 'absolute', top: 0, right: 0 },
  before: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    borderRadius: 21,
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: colors.white,
  },
  texts: { flex: 1, minWidth: 0, gap: 3 },
  name: { fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.brown },
  message: { fontSize: 14, color: colors.textLight },
  end: { alignItems: 'flex-end', gap: 4 },
  // So narrow that the time of day moves below the date, which leaves more room for the name.
  time: { maxWidth: 72, fontSize: 12, textAlign: 'right', color: colors.textLight },
  news: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 5,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.green3,
  },
  count: { fontFamily: 'Roboto-Bold', fontSize: 12, color: colors.white },
});
