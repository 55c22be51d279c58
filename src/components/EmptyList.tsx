import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useAnswer } from '../api/readOutcomes';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { Text } from './Text';

const Line = ({ children }: { children: string }) => (
  <Text style={[styles.room, styles.text]}>{children}</Text>
);

/** Tells that a list could not be read. */
export const NoAnswer = () => {
  const { t } = useTranslation();
  return <Line>{t('errorScreen.somethingWentWrong')}</Line>;
};

type Props = {
  /** The `method` of the `backendRead` that brings the list. */
  read: string;
  /** Tells that there is nothing. Shown only when the backend has answered so. */
  children?: ReactNode;
};

/**
 * Shown in the place of a list's rows: a spinner, that the list could not be read, or that there is
 * nothing.
 */
export const EmptyList = ({ read, children }: Props) => {
  const isAnswered = useAnswer(read);
  if (isAnswered === undefined)
    return <ActivityIndicator size="large" color={colors.yelow} style={styles.room} />;
  if (!isAnswered) return <NoAnswer />;
  return typeof children === 'string' ? <Line>{children}</Line> : children;
};

const styles = StyleSheet.create({
  room: { marginVertical: 16 },
  text: { fontSize: 17, lineHeight: 23, textAlign: 'center', color: colors.brown },
});
