/*
 * Picks the component that suits a message's kind and gives it what it can't work out itself: the
 * author, the local time, and whether the message is the user's own and was seen. Drawing a
 * message that is news to the user also marks it as seen.
 */
import { type ComponentType, memo, useEffect } from 'react';
import { Pressable } from 'react-native';
import { userData$ } from '../../account/selectors';
import { useTimezone } from '../../resources/timezones';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { ChatInfoRecord, ChatMessageRecord, Conversation } from '../records';
import type { MessageProps } from './Bubble';
import { ChatAudioMessage } from './ChatAudioMessage';
import { ChatDocumentMessage } from './ChatDocumentMessage';
import { ChatPhotoMessage } from './ChatPhotoMessage';
import { ChatTextMessage } from './ChatTextMessage';
import { ChatVideoMessage } from './ChatVideoMessage';
import { kindOf, type MessageKind } from './files';
import { isNews, isSeen, markSeen } from './seen';

/**
 * The `Record` type makes the compiler ask for a renderer whenever a message kind is added.
 */
const renderers: Record<MessageKind, ComponentType<MessageProps>> = {
  text: ChatTextMessage,
  voice: ChatAudioMessage,
  film: ChatVideoMessage,
  photo: ChatPhotoMessage,
  document: ChatDocumentMessage,
};

type Props = {
  /**
   * Should stay the same object between renders: a new one with equal content defeats `memo`, and
   * runs the effect below again while the message is unseen.
   */
  of: Conversation;
  item: ChatMessageRecord;
  /** The users who take part in the conversation. */
  users?: ChatInfoRecord['users'];
  /**
   * Should stay the same function too, since `memo` compares props by identity.
   */
  onLongPress: (message: ChatMessageRecord) => void;
};

const Message = ({ of, item, users, onLongPress }: Props) => {
  const dispatch = useAppDispatch();
  const { id: userId } = useAppSelector(userData$);
  const time = useTimezone(item.created) ?? '';
  const isUnseen = isNews(item, userId);
  // Depends on the id, not on the record, so a fresh copy of the same message isn't reported
  // again.
  useEffect(() => {
    if (isUnseen) dispatch(markSeen(of, item.id));
  }, [dispatch, of, item.id, isUnseen]);

  const Renderer = renderers[kindOf(item)];
  // Serves both the outer `Pressable` and the buttons inside the message, so a long press does the
  // same wherever it lands.
  const hold = () => onLongPress(item);
  return (
    <Pressable accessible={false} delayLongPress={500} onLongPress={hold}>
      <Renderer
        item={item}
        kind={of.kind}
        authorInfo={users?.find(({ id }) => id === item.user_id)}
        isMyMessage={item.user_id === userId}
        isSeen={isSeen(of.kind, item)}
        time={time}
        onLongPress={hold}
      />
    </Pressable>
  );
};

/** One message of a conversation, which isn't drawn again when another message comes. */
export const ChatMessagesRender = memo(Message);
