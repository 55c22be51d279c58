/*
 * Draws the bubble for a text of the user's whose arrival is unconfirmed. The sign below the words
 * follows `answer`: an alert icon for `refused`, otherwise a spinner, which covers both a text
 * without an answer and one that is `taken`. A press dispatches `sendAgain` with the text's id
 * whichever sign is shown, while a long press is left to the parent.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useAppDispatch } from '../../store/hooks';
import type { UnsentText } from '../records';
import { sendAgain } from '../sending/outbox';
import { beginningOf } from './links';

type Props = { text: UnsentText; onLongPress: () => void };

/** A text that is not known to have arrived. It stands below all messages, and a press sends it again. */
export const UnsentMessage = ({ text: { id, text, answer }, onLongPress }: Props) => {
  // Serves as both the label and the visible words, so a screen reader isn't given a whole book
  // either. Sending again goes by id and doesn't depend on this cut.
  const shown = beginningOf(text);
  const dispatch = useAppDispatch();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={shown}
      aria-busy={answer !== 'refused'}
      delayLongPress={500}
      onPress={() => dispatch(sendAgain(id))}
      onLongPress={onLongPress}
      style={styles.bubble}
    >
      <Text style={styles.text}>{shown}</Text>
      <View style={styles.sign}>
        {answer === 'refused' ? (
          <MaterialCommunityIcons name="alert-circle" size={18} color={colors.lightRed} />
        ) : (
          <ActivityIndicator size="small" color={colors.white} />
        )}
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  bubble: {
    width: '80%',
    alignSelf: 'flex-end',
    borderRadius: 16,
    borderTopRightRadius: 3,
    paddingVertical: 9,
    paddingHorizontal: 13,
    backgroundColor: colors.brown,
  },
  text: { fontSize: 16, lineHeight: 22, color: colors.white },
  sign: { alignSelf: 'flex-end' },
});
