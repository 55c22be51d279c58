/*
 * Lists the refusals that the user can do something about, each as a red line with an icon that
 * screen readers announce as an alert. Other refusals are passed over, and without a known one
 * nothing is drawn.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import type { Refusal } from '../refusals';

/**
 * Sets the order of the lines, whatever the order of the refusals; a refusal given twice still
 * makes one line.
 */
const shown = ['invalidUser', 'accountDisabled'] as const;

export const LoginErrors = ({ refusals }: { refusals: Refusal[] }) => {
  const { t } = useTranslation();
  return shown
    .filter(name => refusals.includes(name))
    .map(name => (
      <View key={name} accessibilityRole="alert" style={styles.line}>
        <MaterialCommunityIcons name="alert-circle" size={20} color={colors.red} />
        <Text style={styles.text}>{t(`login.error.${name}`)}</Text>
      </View>
    ));
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 8 },
  text: { flex: 1, fontSize: 15, lineHeight: 20, color: colors.red },
});
