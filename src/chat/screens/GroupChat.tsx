/*
 * Shows a group's members and lets the user rename the group, remove people, add some or end it.
 * Only the owner gets the name field and the remove buttons. The actions treat a missing answer as
 * an open question: they fetch the group again and judge by what it shows. The screen redraws from
 * the store, which the fetches fill. Once the group is gone, its screens are taken off the
 * navigation stack.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { userData$ } from '../../account/selectors';
import { getImageSource } from '../../components/avatars';
import { ask } from '../../components/ConfirmationModalNew';
import { EndButton } from '../../components/form/BigButton';
import { SavedName } from '../../components/form/SavedName';
import { List } from '../../components/List';
import { PersonRow } from '../../components/PersonRow';
import { RoundButton } from '../../components/RoundButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { SectionTitle } from '../../components/SectionTitle';
import { showFailure, showOutcome, showSuccess } from '../../components/toast';
import { useFresh } from '../../components/useFresh';
import { colors } from '../../resources/colors';
import { i18n, useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { navigationRef, useParams } from '../../resources/navigation';
import { useConstant } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { changeGroupChatName, getChat, removeChatGroupUser } from '../actions';
import { endChat } from '../endChat';
import { type ChatInfoRecord, type Conversation, isSame } from '../records';
import { infoOf$, openConversation$ } from '../selectors';

/** Fetches the group after a change: if only the answer got lost, the group shows that the change worked. */
const look =
  (of: Conversation): Step<Promise<ChatInfoRecord>> =>
  async dispatch =>
    (await dispatch(getChat(of))) || {};

const rename =
  (of: Conversation, name: string): Step<Promise<boolean>> =>
  async dispatch => {
    // Without an answer the fetched name decides. If the call for "Foxes" fails but the group now
    // bears that name, the change counts as done. If the fetch fails as well, look gives an empty
    // record, its name is undefined and the user sees the failure.
    const isAnswered = await dispatch(changeGroupChatName(of.id, name));
    const isDone = isAnswered || (await dispatch(look(of))).name === name;
    if (isDone) showSuccess('groupChat.nameChanged.success');
    else showFailure('groupChat.nameChanged.error', { lasts: 2500 });
    // Fetched only after an answer, since the other path has already done so through look. It is
    // not awaited, so the name field hears the result without delay.
    if (isAnswered) dispatch(getChat(of));
    return isDone;
  };

const remove =
  (of: Conversation, member: { id: number; name: string }): Step<Promise<void>> =>
  async dispatch => {
    const { id, name } = member;
    // Nothing is sent before the user confirms, and a cancelled question ends here without any
    // message.
    const isSure = await ask({
      label: i18n.t('groupChat.removeUser.title'),
      messages: [{ message: i18n.t('groupChat.removeUser.message', { name }) }],
      confirmText: i18n.t('button.remove'),
      cancelText: i18n.t('button.cancel'),
    });
    if (!isSure) return;
    const isAnswered = await dispatch(removeChatGroupUser(of.id, id));
    // Fetched even after an answer, so that the removed person leaves the list on the screen.
    const { users } = await dispatch(look(of));
    // Without an answer the removal counts only if a member list came and lacks this id. A list
    // that did not come gives undefined, which turns into false. An empty list counts as done, as
    // `every` is true for it.
    const isDone = isAnswered || (users?.every(user => user.id !== id) ?? false);
    showOutcome(isDone, 'groupChat.removeUser.success', 'groupChat.removeUser.error', name);
  };

/**
 * Names of the routes that belong to one group. A further screen about a group must be added here,
 * or it would stay on the stack after the group has gone.
 */
const ofGroup = ['Chat', 'GroupChat', 'GroupChatUsers'];

/**
 * Takes the screens of a group that is gone off the stack, unless its chat has been left by now. A user who
 * still looks at one of them gets to the list of chats.
 */
const close =
  (of: Conversation): Step =>
  (_dispatch, getState) => {
    // Read before the stack changes, because taking the chat's screen off closes the conversation
    // in the store. The root state is undefined while no navigator is mounted, and then nothing is
    // done.
    const open = openConversation$(getState());
    const stack = navigationRef.getRootState();
    if (!open || !isSame(open, of) || !stack) return;
    const left = stack.routes.filter(({ name }) => !ofGroup.includes(name));
    // The existing route is reused with its key, so the mounted list keeps its state. Only a stack
    // without one gets a new route.
    const list = left.find(({ name }) => name === 'ChatList') ?? {
      key: 'ChatList',
      name: 'ChatList',
    };
    const isSeen = ofGroup.includes(stack.routes[stack.index].name);
    // With [ChatList, X, Chat, GroupChat] and GroupChat on top, `left` is [ChatList, X] and the
    // result [X, ChatList], with index 1 on the list. If the user looks at X in [ChatList, Chat,
    // X], the result is [ChatList, X] and X stays on top.
    const routes = isSeen ? [...left.filter(route => route !== list), list] : left;
    navigationRef.reset({ ...stack, index: routes.length - 1, routes });
  };

const GroupChat = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const { groupId } = useParams<'GroupChat'>();
  const of = useConstant<Conversation>(() => ({ kind: 'group', id: groupId }));
  const info = useAppSelector(state => infoOf$(state, of));
  const me = useAppSelector(userData$);
  const [isEnding, setEnding] = useState(false);
  // Until the group's page has come, `info` is empty and a signed-in user does not count as owner,
  // so the name field and the remove buttons wait for it.
  const isOwner = info.user_id === me.id;
  // The user is left out here because the list's head already draws that row, without a remove
  // button.
  const members = info.users?.filter(({ id }) => id !== me.id) ?? [];
  const load = () => dispatch(getChat(of));
  useFresh(load);

  // The button shows its loading state from onSure on, not from the press. It is freed whether or
  // not the group is gone, and closing comes last because it takes this very screen off the stack.
  const end = async () => {
    const onSure = () => setEnding(true);
    const isGone = await dispatch(endChat({ ...of, isOwner, onSure }));
    setEnding(false);
    if (isGone) dispatch(close(of));
  };

  return (
    <ScreenFrame
      bgFill
      title={info.name ?? ''}
      renderRight={
        <RoundButton
          label={t('groupChat.addUsers.title')}
          size={45}
          onPress={() => navigate('GroupChatUsers', { groupId, members })}
        >
          <images.AddContact width={24} height={24} color={colors.white} />
        </RoundButton>
      }
    >
      <List
        data={members}
        keyExtractor={({ id }) => String(id)}
        load={load}
        renderItem={({ item }) => (
          <PersonRow
            name={item.name}
            imageSource={getImageSource(item)}
            isLeader={item.id === info.user_id}
            onRemove={isOwner ? () => dispatch(remove(of, item)) : undefined}
          />
        )}
        ListHeaderComponent={
          <View style={styles.head}>
            {isOwner && info.name && (
              <SavedName
                isMine
                label={t('groupChat.input.name')}
                name={info.name}
                rename={name => dispatch(rename(of, name))}
              />
            )}
            <SectionTitle>{t('members')}</SectionTitle>
            <PersonRow name={me.name ?? ''} imageSource={getImageSource(me)} isLeader={isOwner} />
          </View>
        }
        ListFooterComponent={
          <View style={styles.foot}>
            <EndButton loading={isEnding} onPress={end}>
              {t(isOwner ? 'delete' : 'leave')}
            </EndButton>
          </View>
        }
      />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  head: { gap: 12 },
  foot: { marginTop: 20 },
});

export default GroupChat;
