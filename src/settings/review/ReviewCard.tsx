/*
 * Draws the current review question with its two answers and, for written feedback, a text field.
 * It keeps no state of its own: AppReview and UserRate spread the result of useReview into it.
 * Presses go back as answer(true) or answer(false) and typed text through setMessage, and the
 * hook's next step then selects what is drawn.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { ClosingShade } from '../../components/ClosingShade';
import { FormField } from '../../components/form/FormField';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import type { useReview } from './useReview';

/** The questions with their two answers; the thumbs say yes and no. */
const questions = {
  LIKE_APP: { question: 'review.enjoying', yes: 'button.yes', no: 'button.no' },
  LEAVE_REVIEW: { question: 'review.review', yes: 'button.yes', no: 'button.no' },
  ASK_FEEDBACK: { question: 'review.feedback', yes: 'button.yes', no: 'button.no' },
  SEND_FEEDBACK: { question: 'review.writeFeedback', yes: 'button.submit', no: 'button.cancel' },
} as const;

/**
 * Compared with the text's length, spaces included: "good" has 4 and keeps the submit button
 * disabled, "great" has 5 and frees it. Cancelling doesn't depend on it.
 */
const SHORTEST_MESSAGE = 5;

/**
 * Children are left out because Answer builds them itself, from the icon or the label.
 */
type AnswerProps = Omit<ComponentProps<typeof Button>, 'children'> & {
  label: string;
  color: string;
  /** Shown in place of the answer's label. */
  icon?: 'thumb-up' | 'thumb-down' | false;
};

/**
 * The label is passed for accessibility in either case, so a screen reader has words even where
 * only a thumb is drawn. The remaining button props are spread last and win over the ones set
 * here.
 */
const Answer = ({ label, color, icon, ...button }: AnswerProps) => (
  <Button accessibilityLabel={label} opacityStyle={styles.button} textStyle={{ color }} {...button}>
    {icon ? (
      <MaterialCommunityIcons name={icon} size={22} color={color} style={styles.thumb} />
    ) : (
      label
    )}
  </Button>
);

/** One question at a time, with its two answers. */
export const ReviewCard = ({
  step,
  message,
  setMessage,
  isBusy,
  answer,
}: ReturnType<typeof useReview>) => {
  const { t } = useTranslation();
  // A step without an entry in the table would fail here, so a new step of the hook needs one.
  const { question, yes, no } = questions[step];
  const isWriting = step === 'SEND_FEEDBACK';
  // Only the first question has thumbs. In the later steps the icon becomes false, and Answer
  // falls back to the written label.
  const isFirst = step === 'LIKE_APP';
  // While the hook is busy, the text can't be edited and the "no" button is disabled; the "yes"
  // button gets loading instead. The key on ClosingShade makes React mount a new one for each
  // step, so nothing it holds carries over from the question before.
  return (
    <View style={styles.card}>
      <Picture source={pictures.AppLogo} style={styles.logo} />
      <Text accessibilityRole="header" style={styles.question}>
        {t(question)}
      </Text>
      {isWriting && (
        <FormField
          autoFocus
          multiline
          numberOfLines={3}
          autoCapitalize="sentences"
          autoComplete="off"
          accessibilityLabel={t(question)}
          readOnly={isBusy}
          value={message}
          onChangeText={setMessage}
          boxStyle={{ width: '100%' }}
          style={styles.field}
        />
      )}
      <View style={styles.buttons}>
        <Answer
          label={t(yes)}
          color={colors.white}
          icon={isFirst && 'thumb-up'}
          disabled={isWriting && message.length < SHORTEST_MESSAGE}
          loading={isBusy}
          onPress={() => answer(true)}
        />
        <Answer
          label={t(no)}
          color={isFirst ? colors.grey : colors.black}
          icon={isFirst && 'thumb-down'}
          style={{ backgroundColor: colors.lightGrey3 }}
          disabled={isBusy}
          onPress={() => answer(false)}
        />
      </View>
      {!isFirst && <ClosingShade key={step} />}
    </View>
  );
};

/**
 * The radius is half of this, 30, which makes the square picture a circle.
 */
const LOGO = 60;

/**
 * With flex 1 the two answers share the row equally, however long their labels are.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 18,
    padding: 20,
    borderRadius: 14,
    backgroundColor: colors.white,
  },
  logo: { width: LOGO, height: LOGO, borderRadius: LOGO / 2 },
  question: { fontSize: 18, lineHeight: 25, textAlign: 'center', color: colors.brown },
  field: { height: 100, paddingVertical: 12, textAlignVertical: 'top' },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: 12 },
  button: { flex: 1, width: 'auto' },
  thumb: { alignSelf: 'center' },
});
