/*
 * Shows a dialog with a green check mark, the news that the password has been updated, and one
 * button to go on to the sign-in. It keeps no state, so the dialog stays until the parent changes
 * `isVisible`.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Dialog } from './Dialog';

/**
 * `onSignIn` has to hide the dialog as well, since the button does nothing else.
 */
type Props = { isVisible: boolean; onSignIn: () => void };

/** Greets whoever comes back from choosing a new password. */
export const PasswordUpdated = ({ isVisible, onSignIn }: Props) => {
  const { t } = useTranslation();
  return (
    <Dialog isVisible={isVisible}>
      <View style={styles.content}>
        <MaterialCommunityIcons name="check-circle" size={64} color={colors.green2} />
        <Text style={styles.text}>{t('passUpdated')}</Text>
        <Button onPress={onSignIn}>{t('signIn')}</Button>
      </View>
    </Dialog>
  );
};

const styles = StyleSheet.create({
  content: { padding: 30, gap: 20, alignItems: 'center' },
  text: { fontFamily: 'Roboto-Bold', fontSize: 18, textAlign: 'center', color: colors.brown },
});
