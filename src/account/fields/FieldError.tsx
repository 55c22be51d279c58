/*
 * Shows an error text below a field and announces it as an alert; without a text, or with an empty
 * one, it renders nothing.
 */
import { StyleSheet } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';

type Props = { children?: string };

export const FieldError = ({ children }: Props) =>
  children ? (
    <Text accessibilityRole="alert" style={styles.text}>
      {children}
    </Text>
  ) : null;

const styles = StyleSheet.create({
  text: { fontSize: 15, lineHeight: 20, color: colors.red, marginTop: 6, marginHorizontal: 4 },
});
