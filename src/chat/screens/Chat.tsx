/*
 * Draws one conversation with its messages, the form for writing and the gallery panel, and keeps
 * it fresh while it is on the screen. The outer component copies the open conversation from the
 * store into its own state and mounts the inner one under a key made from it, so another
 * conversation starts with fresh state. The inner one loads newer messages on signals from the
 * store, and asks again at intervals after a failure. When it unmounts, it closes its conversation
 * in the store.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppState } from '../../components/AppStateProvider';
import { ProgressCircle } from '../../components/ProgressCircle';
import { ScreenFrame } from '../../components/ScreenFrame';
import { showFailure } from '../../components/toast';
import { useFresh } from '../../components/useFresh';
import { useWayOut } from '../../components/useWayOut';
import { BOTTOM_CHAT_PANEL_HEIGHT } from '../../map/constants';
import { BottomPanelGalleryPhotos, keepIn } from '../../map/managers';
import { onKeyboard } from '../../platform/keyboard';
import { colors } from '../../resources/colors';
import { INTERVALS, useInterval } from '../../resources/intervals';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { userTeams$ } from '../../teams/selectors';
import { getChatGroupUsers } from '../actions';
import { ChatPicture, useChatStatus } from '../components/ChatHead';
import { BottomGalleryPanel } from '../compose/BottomGalleryPanel';
import { ChatForm } from '../compose/ChatForm';
import { MessageList } from '../messages/MessageList';
import { useMessageOptions } from '../messages/useMessageOptions';
import { useMessages } from '../messages/useMessages';
import { chooseChat } from '../open';
import { type Conversation, isSame, keyOf } from '../records';
import { infoOf$, type OpenConversation, openConversation$ } from '../selectors';
import { useUpload } from '../sending/files';
import { chatSetTyping, resetActiveChatType } from '../setters';

const keepGallery = keepIn(BottomPanelGalleryPhotos);

/** Closes the conversation, unless another one has been opened by now. */
const close =
  (of: Conversation): Step =>
  (dispatch, getState) => {
    // The cleanup of one conversation can run when the store already names the next. If a team's
    // chat gives way to a user's, the store holds the user by then, and a reset here would close
    // the chat that has just been opened.
    if (!isSame(openConversation$(getState()), of)) return;
    dispatch(resetActiveChatType());
    dispatch(chatSetTyping(false));
  };

/** Whether the conversation is on the screen and calls may get through. */
const useIsLive = () => {
  // All hooks run before their results are combined. Called inside the && they would be skipped
  // whenever an earlier one is false, which breaks React's fixed order of hooks.
  const isSeen = useIsFocused();
  const isActive = useAppState() === 'active';
  const isConnected = useAppSelector(({ settingsReducer }) => settingsReducer.hasNetworkConnection);
  return isSeen && isActive && isConnected;
};

const OpenChat = ({ of }: { of: OpenConversation }) => {
  const dispatch = useAppDispatch();
  const info = useAppSelector(state => infoOf$(state, of));
  const fetchNewPortion = useAppSelector(({ chatReducer }) => chatReducer.fetchNewPortion);
  const isMember = useAppSelector(
    state => of.kind === 'team' && userTeams$(state).some(({ id }) => id === of.id),
  );
  // infoOf$ gives an empty record while the store holds another conversation's page, so the name
  // under which the chat was opened fills the title until its own page is there.
  const title = info.team?.name ?? info.name ?? of.name ?? '';
  const status = useChatStatus(of, info);
  const messages = useMessages(of);
  const { remove } = messages;
  const { hold, progress, options } = useMessageOptions({ of, name: title, remove });
  // A file on its way goes before the progress of the message options. A share of 0 passes the ??
  // and the check for undefined below, so the circle shows from the very start of an upload.
  const share = useUpload(of) ?? progress;
  const [isGalleryOpen, setGalleryOpen] = useState(false);

  // The list of teams is the first to lack one that has put the user out. The next page is then refused.
  useFresh(messages.loadNewer, undefined, `${fetchNewPortion} ${isMember}`);
  useWayOut(messages.isOver, () =>
    showFailure(of.kind === 'team' ? 'manageHunters.error.404' : 'groups.gone'),
  );
  const isLive = useIsLive();
  // Nothing else asks again for a page that failed.
  useInterval(messages.loadNewer, isLive && messages.hasFailed ? INTERVALS.long : null);
  // Members are asked for again only in a group, and at a longer pace than failed messages.
  const isGroupLive = isLive && of.kind === 'group';
  useInterval(() => dispatch(getChatGroupUsers(of.id)), isGroupLive ? INTERVALS.superLong : null);
  // The cleanup also runs when `of` becomes another object, so whoever renders this must hand over
  // the same object for as long as the conversation is the same.
  useEffect(() => () => dispatch(close(of)), [dispatch, of]);
  useEffect(() => onKeyboard(isOpen => isOpen && BottomPanelGalleryPhotos.close()), []);

  return (
    <ScreenFrame
      bgFill
      title={title}
      status={status}
      renderRight={<ChatPicture of={of} info={info} />}
    >
      <View style={{ flex: 1, paddingBottom: isGalleryOpen ? BOTTOM_CHAT_PANEL_HEIGHT : 0 }}>
        <MessageList of={of} users={info.users} messages={messages} onLongPress={hold} />
        <ChatForm to={of} />
      </View>
      <BottomGalleryPanel
        to={of}
        innerRef={keepGallery}
        onOpenEnd={() => setGalleryOpen(true)}
        onCloseEnd={() => setGalleryOpen(false)}
      />
      {share !== undefined && <ProgressCircle share={share} style={styles.progress} />}
      {options}
    </ScreenFrame>
  );
};

/**
 * Keeps its conversation until another one is opened on this screen. One that is opened on a screen above
 * changes nothing here.
 */
const Chat = () => {
  const dispatch = useAppDispatch();
  const isSeen = useIsFocused();
  const open = useAppSelector(openConversation$);
  const [shown, setShown] = useState(open);
  useOnChange(open, () => {
    // Keeps the old object when the same conversation is opened again. A new object would run the
    // closing cleanup above, and since the store still names that conversation, it would be closed
    // while it is shown. An undefined `open` leaves the state alone too.
    if (open && isSeen) setShown(now => (isSame(open, now) ? now : open));
  });
  useOnChange(isSeen, () => {
    // A chat opened on a screen above has changed the open conversation in the store meanwhile.
    // Coming back makes the one shown here the open one again.
    if (isSeen && shown) dispatch(chooseChat(shown));
  });
  return shown && <OpenChat key={keyOf(shown)} of={shown} />;
};

const styles = StyleSheet.create({ progress: { backgroundColor: colors.transparent } });

export default Chat;
