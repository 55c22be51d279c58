/*
 * Shows a card with an icon, a heading, messages and extra content above one or two buttons. The
 * content scrolls while the buttons stand below the scroll area, so they stay in reach when the
 * content is taller than the card may get. Presses go straight to `onConfirm` and `onCancel`;
 * closing the modal is up to the owner, through the props handed on to `AppModal`.
 */
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { colors } from '../resources/colors';
import { AppModal, type AppModalProps } from './AppModal';
import { Button } from './Button';
import { Text } from './Text';

export type ConfirmationMessage = { message: string; status?: number };

type Props = Omit<AppModalProps, 'label'> & {
  label?: string;
  /**
   * The texts must differ from each other, since they serve as React keys.
   */
  messages?: ConfirmationMessage[];
  icon?: ReactNode;
  confirmText?: string;
  onConfirm: () => void;
  /**
   * Without this text, or with an empty one, there is no second button and so nothing here that
   * calls `onCancel`.
   */
  cancelText?: string;
  onCancel?: () => void;
  labelFontStyle?: StyleProp<TextStyle>;
  /**
   * Applied after the failure colour, so a colour given here also replaces the red.
   */
  messageFontStyle?: StyleProp<TextStyle>;
};

/**
 * A missing status or 0 is no failure. Any other number than 200 is one, so 404 turns the message
 * red, and so would 201.
 */
const isFailure = ({ status }: ConfirmationMessage) => Boolean(status) && status !== 200;

/**
 * With no `label` the heading is left out and `AppModal` gets the messages joined by spaces
 * instead: 'Saved' and 'Restart now' become 'Saved Restart now'.
 */
export const ConfirmationModal = ({
  label,
  messages = [],
  icon,
  confirmText,
  onConfirm,
  cancelText,
  onCancel,
  labelFontStyle,
  messageFontStyle,
  children,
  ...modal
}: Props) => (
  <AppModal label={label || messages.map(({ message }) => message).join(' ')} {...modal}>
    <View style={styles.card} accessibilityRole="alert">
      <ScrollView contentContainerStyle={styles.content} bounces={false}>
        {icon && <View style={styles.icon}>{icon}</View>}
        {label ? <Text style={[styles.label, labelFontStyle]}>{label}</Text> : null}
        {messages.map(entry => (
          <Text
            key={entry.message}
            style={[styles.message, isFailure(entry) && { color: colors.red }, messageFontStyle]}
          >
            {entry.message}
          </Text>
        ))}
        {children}
      </ScrollView>
      <View style={styles.buttons}>
        <Button onPress={onConfirm}>{confirmText}</Button>
        {cancelText ? (
          <Button onPress={onCancel} style={styles.cancel} textStyle={{ color: colors.black }}>
            {cancelText}
          </Button>
        ) : null}
      </View>
    </View>
  </AppModal>
);

const styles = StyleSheet.create({
  card: {
    backgroundColor: colors['light-grey2'],
    borderRadius: 10,
    padding: 35,
    maxHeight: '90%',
  },
  content: { alignItems: 'center' },
  icon: { marginBottom: 15 },
  // As wide as the card, like the messages: a browser breaks a long address only then.
  label: {
    width: '100%',
    fontSize: 18,
    fontFamily: 'Roboto-Medium',
    color: colors.brown,
    textAlign: 'center',
    marginBottom: 20,
  },
  message: { width: '100%', fontSize: 16, textAlign: 'center', color: colors.black },
  buttons: { marginTop: 20, width: '80%', alignSelf: 'center', gap: 10 },
  cancel: { backgroundColor: colors['light-grey2'] },
});
