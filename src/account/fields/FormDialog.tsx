/*
 * Lays a titled card with the caller's content over a backdrop, inside a modal. The back button, a
 * press on the backdrop and the optional close button all call the same onClose. The dialog keeps
 * no state: it stays open until the caller changes isVisible. While it is visible it has a toast
 * host of its own within the modal.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { AppModal } from '../../components/AppModal';
import { Text } from '../../components/Text';
import { ToastHost } from '../../components/toast';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';

type Props = PropsWithChildren<{
  isVisible: boolean;
  title: string;
  onClose: () => void;
  hasCloseButton?: boolean;
}>;

/** A card that asks for one thing more and keeps above the keyboard. */
export const FormDialog = ({ isVisible, title, onClose, hasCloseButton, children }: Props) => {
  const { t } = useTranslation();
  return (
    <AppModal isVisible={isVisible} onBackButtonPress={onClose} onBackdropPress={onClose}>
      <KeyboardAvoidingView behavior="padding" style={styles.place}>
        <View style={styles.card}>
          {hasCloseButton && (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={t('button.close')}
              style={styles.close}
              onPress={onClose}
            >
              <MaterialCommunityIcons name="close" size={25} color={colors.grey} />
            </TouchableOpacity>
          )}
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          {children}
        </View>
      </KeyboardAvoidingView>
      {isVisible && <ToastHost />}
    </AppModal>
  );
};

/**
 * The close button's negative margins work against the card's spacing: with a padding of 24 and a
 * margin of -12 it sits 12 from the top and right edges, and its bottom margin of -18 cancels the
 * gap of 18, so the title starts directly below its 48 high touch area.
 */
const styles = StyleSheet.create({
  // Beside the card the backdrop takes the presses.
  place: { flex: 1, justifyContent: 'center', pointerEvents: 'box-none' },
  card: {
    padding: 24,
    gap: 18,
    borderRadius: 14,
    backgroundColor: colors['light-grey2'],
    overflow: 'hidden',
  },
  close: {
    width: 48,
    height: 48,
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: -12,
    marginRight: -12,
    marginBottom: -18,
  },
  title: { fontFamily: 'Roboto-Bold', fontSize: 20, textAlign: 'center', color: colors.brown },
});
