import { type PropsWithChildren, useEffect } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { platformName } from '../../platform/platformName';
import { colors } from '../../resources/colors';
import { useFn } from '../../resources/utils/hooks';
import { AppModal } from '../AppModal';
import { CloseButton } from '../CloseButton';
import { Text } from '../Text';
import { ToastHost } from '../toast';

type Props = PropsWithChildren<{
  isVisible: boolean;
  title: string;
  onClose: () => void;
  hasCloseButton?: boolean;
  /** Called when the dialog is open and a field can be focused. */
  onShown?: () => void;
}>;

/** A phone opens its keyboard only once the dialog is fully open. */
const KEYBOARD_OPENS_AFTER_MS = platformName() === 'ios' ? 100 : 500;

/** A dialog that asks for one thing more and keeps above the keyboard. */
export const FormDialog = ({
  isVisible,
  title,
  onClose,
  hasCloseButton,
  onShown,
  children,
}: Props) => {
  const tellShown = useFn(() => onShown?.());
  useEffect(() => {
    if (!isVisible) return;
    const timer = setTimeout(tellShown, KEYBOARD_OPENS_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isVisible, tellShown]);
  return (
    <AppModal label={title} isVisible={isVisible} onClose={onClose}>
      <KeyboardAvoidingView behavior="padding" style={styles.place}>
        <View style={styles.card}>
          {hasCloseButton && <CloseButton style={styles.close} onPress={onClose} />}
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

const styles = StyleSheet.create({
  // Lets presses beside the card through to the backdrop.
  place: { flex: 1, justifyContent: 'center', pointerEvents: 'box-none' },
  card: {
    padding: 24,
    gap: 18,
    borderRadius: 14,
    backgroundColor: colors['light-grey2'],
    overflow: 'hidden',
  },
  // Lies above the progress of an upload, so that the user can close the dialog meanwhile.
  close: { zIndex: 1, marginTop: -12, marginRight: -12, marginBottom: -18 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 20, textAlign: 'center', color: colors.brown },
});
