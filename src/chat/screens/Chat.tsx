import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { storedPicture } from '../../api/storedPicture';
import { getImageSource } from '../../components/avatars';
import { ProgressCircle } from '../../components/ProgressCircle';
import { RoundButton } from '../../components/RoundButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { useFresh } from '../../components/useFresh';
import { BOTTOM_CHAT_PANEL_HEIGHT } from '../../map/constants';
import { BottomPanelGalleryPhotos, keepIn } from '../../map/managers';
import { onKeyboard } from '../../platform/keyboard';
import { colors } from '../../resources/colors';
import { dayjs } from '../../resources/dates';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { INTERVALS, useInterval } from '../../resources/intervals';
import { useTimezoneServerFromNow } from '../../resources/timezones';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { getChatGroupUsers } from '../actions';
import { BottomGalleryPanel } from '../compose/BottomGalleryPanel';
import { ChatForm } from '../compose/ChatForm';
import { MessageList } from '../messages/MessageList';
import { useMessageOptions } from '../messages/useMessageOptions';
import { useMessages } from '../messages/useMessages';
import { type ChatInfoRecord, type Conversation, isSame, keyOf } from '../records';
import { infoOf$, type OpenConversation, openConversation$ } from '../selectors';
import { useUpload } from '../sending/files';
import { chatSetTyping, resetActiveChatType } from '../setters';

const TYPING_LASTS = 5000;

const useStatus = ({ kind }: Conversation, { last_seen = '' }: ChatInfoRecord) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isTyping = useAppSelector(({ chatReducer }) => chatReducer.typing);
  const ago = useTimezoneServerFromNow(last_seen);
  useOnChange(isTyping, () => {
    if (!isTyping) return;
    const timer = setTimeout(() => dispatch(chatSetTyping(false)), TYPING_LASTS);
    return () => clearTimeout(timer);
  });
  if (kind === 'user' && isTyping) return t('typing');
  return dayjs(last_seen).isValid() ? `${t('lastSeen')} ${ago}` : '';
};

type Props = { of: Conversation; info: ChatInfoRecord };

/** Who or what one writes to; a group's button leads to its settings. */
const Corner = ({ of, info }: Props) => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  if (of.kind === 'group') {
    if (info.id !== of.id) return null;
    return (
      <RoundButton
        label={t('button.edit')}
        size={45}
        onPress={() => navigate('GroupChat', { groupId: of.id })}
      >
        <MaterialCommunityIcons name="pencil" size={24} color={colors.white} />
      </RoundButton>
    );
  }
  if (of.kind === 'user') return <Picture source={getImageSource(info)} style={styles.photo} />;
  const photo = storedPicture('team/photo/thumbs', info.photo);
  if (photo) return <Picture source={photo} style={styles.photo} />;
  return (
    <View style={[styles.photo, styles.disc]}>
      <Picture source={pictures.HuntingTeam} style={styles.team} />
    </View>
  );
};

const keepGallery = keepIn(BottomPanelGalleryPhotos);

/** Another conversation may have been opened by now. */
const close =
  (of: Conversation): Step =>
  (dispatch, getState) => {
    if (!isSame(openConversation$(getState()), of)) return;
    dispatch(resetActiveChatType());
    dispatch(chatSetTyping(false));
  };

const OpenChat = ({ of }: { of: OpenConversation }) => {
  const dispatch = useAppDispatch();
  const info = useAppSelector(state => infoOf$(state, of));
  const fetchNewPortion = useAppSelector(({ chatReducer }) => chatReducer.fetchNewPortion);
  const messages = useMessages(of);
  useFresh(messages.loadNewer, undefined, fetchNewPortion);
  useEffect(() => () => dispatch(close(of)), [dispatch, of]);

  const title = info.team?.name ?? info.name ?? of.name ?? '';
  const { hold, progress, options } = useMessageOptions({
    of,
    name: title,
    remove: messages.remove,
  });
  const share = useUpload(of) ?? progress;
  const [isGalleryOpen, setGalleryOpen] = useState(false);
  useEffect(() => onKeyboard(isOpen => isOpen && BottomPanelGalleryPhotos.close()), []);
  // The backend is told that a group's chat is looked at.
  const isSeen = useIsFocused();
  const isConnected = useAppSelector(({ settingsReducer }) => settingsReducer.hasNetworkConnection);
  useInterval(
    () => dispatch(getChatGroupUsers(of.id)),
    of.kind === 'group' && isSeen && isConnected ? INTERVALS.superLong : null,
  );

  return (
    <ScreenFrame
      bgFill
      title={title}
      status={useStatus(of, info)}
      renderRight={<Corner of={of} info={info} />}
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

/** Stays with its conversation until another one is opened. */
const Chat = () => {
  const open = useAppSelector(openConversation$);
  const [shown, setShown] = useState(open);
  if (open && !isSame(open, shown)) setShown(open);
  return shown && <OpenChat key={keyOf(shown)} of={shown} />;
};

const styles = StyleSheet.create({
  photo: { width: 50, height: 50, borderRadius: 25, overflow: 'hidden' },
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors['light-grey'] },
  team: { width: 40, height: 40 },
  progress: { backgroundColor: colors.transparent },
});

export default Chat;
