import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getImageSource } from '../../components/avatars';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import type { ChatKind, ChatMessageRecord, ChatUserRecord } from '../records';

/** The props of every kind of message. */
export type MessageProps = {
  item: ChatMessageRecord;
  kind: ChatKind;
  /** Missing when the author no longer takes part in the conversation. */
  authorInfo?: Pick<ChatUserRecord, 'photo' | 'icon'>;
  isMyMessage: boolean;
  /** Whether others have seen this message of the user's. */
  isSeen: boolean;
  time: string;
  /** Passed on to buttons in the message, which would swallow a long press. */
  onLongPress: () => void;
};

export const ChatMessageAuthor = ({ data }: { data: Pick<ChatUserRecord, 'photo' | 'icon'> }) => (
  <Picture source={getImageSource(data)} style={styles.author} />
);

type FooterProps = Pick<MessageProps, 'kind' | 'isMyMessage' | 'isSeen' | 'time'> & {
  color: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * The time, and on the user's own messages a tick, or two once the message was seen. Groups have no ticks.
 */
export const Footer = ({ kind, isMyMessage, isSeen, time, color, style }: FooterProps) => (
  <View style={[styles.footer, style]}>
    <Text style={[styles.time, { color }]}>{time}</Text>
    {isMyMessage && kind !== 'group' && (
      <MaterialCommunityIcons
        accessibilityLabel={isSeen ? '✓✓' : '✓'}
        name={isSeen ? 'check-all' : 'check'}
        size={15}
        color={color}
      />
    )}
  </View>
);

type FrameProps = PropsWithChildren<Omit<MessageProps, 'isSeen' | 'time'>>;

/**
 * Puts the user's own messages at the right and the others' at the left, in teams and groups with name and
 * picture.
 */
export const Frame = ({ item, kind, authorInfo, isMyMessage, children }: FrameProps) => {
  if (isMyMessage) return <View style={styles.right}>{children}</View>;
  if (kind === 'user') return <View style={styles.left}>{children}</View>;
  return (
    <View style={[styles.left, styles.among]}>
      {authorInfo && <ChatMessageAuthor data={authorInfo} />}
      <View style={styles.named}>
        <Text numberOfLines={1} style={styles.name}>
          {item.name}
        </Text>
        {children}
      </View>
    </View>
  );
};

type Props = PropsWithChildren<MessageProps & { style?: StyleProp<ViewStyle> }>;

export const Bubble = ({ style, children, ...message }: Props) => {
  const { isMyMessage } = message;
  return (
    <Frame {...message}>
      <View style={[styles.bubble, isMyMessage ? styles.mine : styles.other, style]}>
        {children}
        <Footer {...message} color={isMyMessage ? colors.whiteLight : colors.textLight} />
      </View>
    </Frame>
  );
};

const styles = StyleSheet.create({
  right: { alignItems: 'flex-end' },
  left: { alignItems: 'flex-start' },
  among: { flexDirection: 'row', gap: 8 },
  named: { flex: 1, alignItems: 'flex-start' },
  name: { marginBottom: 3, fontSize: 12, color: colors.textLight },
  author: { width: 30, height: 30, borderRadius: 15, backgroundColor: colors.white },
  bubble: { borderRadius: 16, paddingVertical: 9, paddingHorizontal: 13 },
  mine: { borderTopRightRadius: 3, backgroundColor: colors.brown },
  other: { borderTopLeftRadius: 3, backgroundColor: colors.white },
  footer: { flexDirection: 'row', alignSelf: 'flex-end', alignItems: 'center', gap: 4 },
  time: { fontSize: 12 },
});
