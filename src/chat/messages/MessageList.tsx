import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, TouchableOpacity, View } from 'react-native';
import { userData$ } from '../../account/selectors';
import { NoAnswer } from '../../components/EmptyList';
import { onKeyboard } from '../../platform/keyboard';
import { pullToRefresh } from '../../platform/pullToRefresh';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppSelector } from '../../store/hooks';
import {
  type ChatInfoRecord,
  type ChatMessageRecord,
  type Conversation,
  isSame,
  type UnsentText,
} from '../records';
import { isArrived } from '../sending/outbox';
import type { HeldMessage } from './ChatMessageOptionsModal';
import { ChatMessagesRender } from './ChatMessagesRender';
import { UnsentMessage } from './UnsentMessage';
import type { useMessages } from './useMessages';

type Row = ChatMessageRecord | UnsentText;

const isUnsent = (row: Row): row is UnsentText => 'to' in row;

const keyOf = (row: Row) => (isUnsent(row) ? `unsent ${row.id}` : String(row.id));

/** The user's texts for this conversation that are not among the loaded messages yet, the newest first. */
const useUnsent = (to: Conversation, loaded: ChatMessageRecord[], userId: number) => {
  const unsent = useAppSelector(({ chatReducer }) => chatReducer.unsentTexts);
  return unsent
    .filter(
      text => isSame(text.to, to) && !loaded.some(message => isArrived(text, message, userId)),
    )
    .reverse();
};

/** Points scrolled away from the newest message at which the button back to it shows. */
const AWAY = 100;

type Props = {
  of: Conversation;
  users?: ChatInfoRecord['users'];
  messages: ReturnType<typeof useMessages>;
  onLongPress: (message: HeldMessage) => void;
};

/**
 * The space between messages. A `gap` in the style would not do: a browser's wheel scrolls an inverted list
 * only as far as its rows and separators are long together.
 */
const Gap = () => <View style={styles.gap} />;

/**
 * The messages of a conversation. The list is inverted: the newest message stands at the bottom, and
 * scrolling up loads older ones.
 */
export const MessageList = ({ of, users, messages, onLongPress }: Props) => {
  const { t } = useTranslation();
  const { loaded, isRefreshing, isLoadingOlder, hasFailed, loadNewer, loadOlder } = messages;
  const list = useRef<FlatList<Row>>(null);
  const [isAway, setAway] = useState(false);
  const { id: userId = 0 } = useAppSelector(userData$);
  const unsent = useUnsent(of, loaded, userId);
  const rows: Row[] = unsent.length ? [...unsent, ...loaded] : loaded;

  const toNewest = () => list.current?.scrollToOffset({ offset: 0 });
  useOnChange(rows.length > 0 && keyOf(rows[0]), toNewest);
  useEffect(
    () =>
      onKeyboard(isOpen => {
        if (isOpen) setTimeout(() => list.current?.scrollToOffset({ offset: 0 }), 100);
      }),
    [],
  );

  return (
    <View style={{ flex: 1 }}>
      <FlatList
        ref={list}
        inverted
        testID="messages"
        data={rows}
        keyExtractor={keyOf}
        renderItem={({ item }) =>
          isUnsent(item) ? (
            <UnsentMessage
              text={item}
              onLongPress={() =>
                onLongPress({ id: item.id, user_id: userId, message: item.text, isUnsent: true })
              }
            />
          ) : (
            <ChatMessagesRender of={of} item={item} users={users} onLongPress={onLongPress} />
          )
        }
        ItemSeparatorComponent={Gap}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        scrollEventThrottle={64}
        onScroll={({ nativeEvent }) => setAway(nativeEvent.contentOffset.y >= AWAY)}
        onEndReachedThreshold={0.5}
        onEndReached={loadOlder}
        refreshControl={pullToRefresh({ refreshing: isRefreshing, onRefresh: loadNewer })}
        ListFooterComponent={
          <View style={styles.older}>
            {isLoadingOlder && <ActivityIndicator size="large" color={colors.yelow} />}
          </View>
        }
      />
      {rows.length === 0 && (
        <View style={styles.empty}>
          {isRefreshing && <ActivityIndicator size="large" color={colors.yelow} />}
          {hasFailed && !isRefreshing && <NoAnswer />}
        </View>
      )}
      {isAway && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('chat.toNewest')}
          style={styles.down}
          onPress={toNewest}
        >
          <MaterialCommunityIcons name="arrow-down" size={26} color={colors.yelow} />
        </TouchableOpacity>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  content: { padding: 14, width: '100%', maxWidth: 700, alignSelf: 'center' },
  gap: { height: 10 },
  // As high without the spinner: a list that changes its height reports its end again, and without a signal
  // would ask for older messages on and on.
  older: { height: 36 },
  empty: { ...StyleSheet.absoluteFill, justifyContent: 'center', pointerEvents: 'none' },
  down: {
    position: 'absolute',
    right: 14,
    bottom: 12,
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
    boxShadow: '0 2px 8px rgba(0,0,0,0.2)',
  },
});
