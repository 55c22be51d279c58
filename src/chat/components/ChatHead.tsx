/*
 * Gives the two parts that tell whom a conversation is with: a status text and a round picture or
 * button. Both choose what to show by the conversation's `kind` and fill it from its info record.
 * The typing flag comes from the store, where it is a single value without the name of a
 * conversation. The status hook not only reads that flag but also switches it off again after a
 * while, so "typing" can't stay on the screen for good.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { storedPicture } from '../../api/storedPicture';
import { getImageSource } from '../../components/avatars';
import { RoundButton } from '../../components/RoundButton';
import { colors } from '../../resources/colors';
import { dayjs } from '../../resources/dates';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { useTimezoneServerFromNow } from '../../resources/timezones';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { ChatInfoRecord, Conversation } from '../records';
import { chatSetTyping } from '../setters';

const TYPING_LASTS_MS = 5000;

/** The line below the title: that the partner is typing, or when he was last here. */
export const useChatStatus = ({ kind }: Conversation, { last_seen = '' }: ChatInfoRecord) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isTyping = useAppSelector(({ chatReducer }) => chatReducer.typing);
  const ago = useTimezoneServerFromNow(last_seen);
  // The returned function stops the timer, so that a timer from an earlier period of typing can't
  // end a later one too soon.
  useOnChange(isTyping, () => {
    if (!isTyping) return;
    const timer = setTimeout(() => dispatch(chatSetTyping(false)), TYPING_LASTS_MS);
    return () => clearTimeout(timer);
  });
  // Typing goes before the date. For a group or a team the flag is ignored, because it doesn't say
  // who is typing.
  if (kind === 'user' && isTyping) return t('typing');
  // A date that dayjs can't read gives no line at all, instead of the label with a meaningless
  // time after it.
  return dayjs(last_seen).isValid() ? `${t('lastSeen')} ${ago}` : '';
};

type Props = { of: Conversation; info: ChatInfoRecord };

/** The picture of the partner or the team. A group has a button to its settings instead. */
export const ChatPicture = ({ of, info }: Props) => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  if (of.kind === 'group') {
    // The info can still belong to another conversation. Until its id matches the group's, there
    // is no button.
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
  // A team without a stored photo gets the built-in picture, 40 wide on a grey disc of 50, which
  // leaves a margin of 5 on each side.
  const photo = storedPicture('team/photo/thumbs', info.photo);
  if (photo) return <Picture source={photo} style={styles.photo} />;
  return (
    <View style={[styles.photo, styles.disc]}>
      <Picture source={pictures.HuntingTeam} style={styles.team} />
    </View>
  );
};

const styles = StyleSheet.create({
  photo: { width: 50, height: 50, borderRadius: 25, overflow: 'hidden' },
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors['light-grey'] },
  team: { width: 40, height: 40 },
});
