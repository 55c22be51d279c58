import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { AppModal } from '../../components/AppModal';
import { Button } from '../../components/Button';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { FormField } from '../fields/FormField';
import type { useAccountDeletion } from './useAccountDeletion';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  deletion: ReturnType<typeof useAccountDeletion>;
};

export const PasswordDialog = ({ isVisible, onClose, deletion }: Props) => {
  const { t } = useTranslation();
  const title = t('account.input.enterPassword');
  return (
    <AppModal isVisible={isVisible} onBackButtonPress={onClose} onBackdropPress={onClose}>
      <KeyboardAvoidingView behavior="padding">
        <View style={styles.card}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <FormField
            accessibilityLabel={title}
            value={deletion.password}
            onChangeText={deletion.change}
            error={deletion.isWrong ? t('account.error.wrongPassword') : undefined}
            secureTextEntry
            autoComplete="current-password"
            readOnly={deletion.isBusy}
          />
          <Button
            disabled={!deletion.password}
            loading={deletion.isBusy}
            onPress={deletion.confirm}
          >
            {t('account.deleteAccount')}
          </Button>
        </View>
      </KeyboardAvoidingView>
    </AppModal>
  );
};

const styles = StyleSheet.create({
  card: { padding: 24, gap: 18, borderRadius: 14, backgroundColor: colors['light-grey2'] },
  title: { fontFamily: 'Roboto-Bold', fontSize: 20, textAlign: 'center', color: colors.brown },
});
