import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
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

const questions = {
  LIKE_APP: 'review.enjoying',
  LEAVE_REVIEW: 'review.review',
  ASK_FEEDBACK: 'review.feedback',
  SEND_FEEDBACK: 'review.writeFeedback',
} as const;

const SHORTEST_MESSAGE = 5;

/** One question at a time, with its two answers. */
export const ReviewCard = ({
  step,
  message,
  setMessage,
  isBusy,
  answer,
}: ReturnType<typeof useReview>) => {
  const { t } = useTranslation();
  const isWriting = step === 'SEND_FEEDBACK';
  const isFirst = step === 'LIKE_APP';
  return (
    <View style={styles.card}>
      <Picture source={pictures.AppLogo} style={styles.logo} />
      <Text accessibilityRole="header" style={styles.question}>
        {t(questions[step])}
      </Text>
      {isWriting && (
        <FormField
          autoFocus
          multiline
          numberOfLines={3}
          autoCapitalize="sentences"
          autoComplete="off"
          accessibilityLabel={t(questions[step])}
          readOnly={isBusy}
          value={message}
          onChangeText={setMessage}
          boxStyle={{ width: '100%' }}
          style={styles.field}
        />
      )}
      <View style={styles.buttons}>
        <Button
          accessibilityLabel={isWriting ? t('button.submit') : t('button.yes')}
          opacityStyle={styles.button}
          disabled={isWriting && message.length < SHORTEST_MESSAGE}
          loading={isBusy}
          onPress={() => answer(true)}
        >
          {isFirst ? (
            <MaterialCommunityIcons
              name="thumb-up"
              size={22}
              color={colors.white}
              style={styles.thumb}
            />
          ) : (
            t(isWriting ? 'button.submit' : 'button.yes')
          )}
        </Button>
        <Button
          accessibilityLabel={isWriting ? t('button.cancel') : t('button.no')}
          opacityStyle={styles.button}
          style={{ backgroundColor: colors.lightGrey3 }}
          textStyle={{ color: colors.black }}
          disabled={isBusy}
          onPress={() => answer(false)}
        >
          {isFirst ? (
            <MaterialCommunityIcons
              name="thumb-down"
              size={22}
              color={colors.grey}
              style={styles.thumb}
            />
          ) : (
            t(isWriting ? 'button.cancel' : 'button.no')
          )}
        </Button>
      </View>
      {!isFirst && <ClosingShade key={step} />}
    </View>
  );
};

const LOGO = 60;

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
