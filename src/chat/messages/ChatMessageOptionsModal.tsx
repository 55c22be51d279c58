/*
 * Shows a sheet at the foot of the screen with the actions that suit the held message, and a
 * cancel button below them. It decides only which actions are offered, from the message's file,
 * text and author; the work itself is done by the handlers of the parent, which also has to close
 * the sheet.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { SlideInDown } from 'react-native-reanimated';
import { userData$ } from '../../account/selectors';
import { AppModal } from '../../components/AppModal';
import { Button } from '../../components/Button';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { useAppSelector } from '../../store/hooks';
import type { ChatMessageRecord } from '../records';
import { endingOf } from './files';

/**
 * The few fields that the options need, so that a text still waiting to be sent can be held too,
 * though it is no full message record.
 */
export type HeldMessage = Pick<ChatMessageRecord, 'id' | 'user_id' | 'message' | 'file'> & {
  /** Whether the message still waits to be sent. */
  isUnsent?: boolean;
};

type Props = {
  currentItem: HeldMessage;
  closeBottomSheet: () => void;
  onShareImage: () => void;
  onSaveFile: () => void;
  onCopyMessage: () => void;
  onDeleteMessage: () => void;
};

/** The options that a long press on a message opens. */
export const ChatMessageOptionsModal = ({ currentItem, closeBottomSheet, ...handlers }: Props) => {
  const { t } = useTranslation();
  const { id: userId } = useAppSelector(userData$);
  const { file, message, user_id } = currentItem;
  // False without a file and for films ending in mp4 or mov, which can be neither shared nor saved
  // here.
  const isFile = Boolean(file) && !['mp4', 'mov'].includes(endingOf(file ?? ''));

  // Gives `false` for an option that isn't offered. The label doubles as the React key, so no two
  // options may have the same one.
  const option = (isOffered: boolean, label: TextKey, onPress: () => void, color?: string) =>
    isOffered && (
      <Pressable key={label} accessibilityRole="button" style={styles.option} onPress={onPress}>
        <Text style={[styles.label, { color }]}>{t(label)}</Text>
      </Pressable>
    );
  // The filter makes the length count real options only. For another user's film all four entries
  // are `false`; unfiltered, the length would be 4 and an empty panel would show. A waiting text
  // of the user's own gets two: copy and delete.
  const options = [
    option(isFile, 'button.share', handlers.onShareImage),
    option(isFile, 'button.save', handlers.onSaveFile),
    option(!file && message.length > 0, 'button.copy', handlers.onCopyMessage),
    option(user_id === userId, 'button.delete', handlers.onDeleteMessage, colors.red),
  ].filter(Boolean);

  return (
    <AppModal isVisible label={t('more')} onClose={closeBottomSheet}>
      <Animated.View entering={SlideInDown.duration(300)} style={styles.foot}>
        {options.length > 0 && <View style={styles.panel}>{options}</View>}
        <Button onPress={closeBottomSheet}>{t('button.cancel')}</Button>
      </Animated.View>
    </AppModal>
  );
};

const styles = StyleSheet.create({
  foot: {
    flex: 1,
    justifyContent: 'flex-end',
    gap: 12,
    width: '100%',
    maxWidth: 440,
    alignSelf: 'center',
    pointerEvents: 'box-none',
  },
  panel: { borderRadius: 14, overflow: 'hidden', backgroundColor: colors.white },
  option: {
    minHeight: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: colors['light-grey'],
  },
  label: { fontSize: 18, color: colors.brown },
});
