/*
 * Draws a titled card with a row or a stack of buttons inside `AppModal`. The buttons come from
 * `overrideButtons` if it has any; otherwise they are the dismissive and the affirmative one, in
 * that order. A press runs the button's `action` and nothing more, so closing the dialog is a task
 * for that action. `children` replace the whole inside of the card, while `title` still names the
 * modal.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { colors } from '../resources/colors';
import { AppModal, type AppModalProps } from './AppModal';
import { Text } from './Text';

/**
 * Labels must differ within a dialog, since they are the buttons' React keys.
 */
type DialogButton = { label: string; action: () => void };

type Props = Omit<AppModalProps, 'label'> & {
  title: string;
  subTitle?: string;
  affirmativeButton?: DialogButton;
  dismissiveButton?: DialogButton;
  /** Buttons that take the place of the usual two. */
  overrideButtons?: DialogButton[];
  /** True to put one button below the other. */
  stacked?: boolean;
  /** Content that takes the place of texts and buttons. */
  children?: ReactNode;
};

/**
 * Stands in where the caller gives no affirmative button: it is drawn, but pressing it does
 * nothing. The same goes for `cancel`.
 */
const ok: DialogButton = { label: 'Ok', action: () => undefined };
const cancel: DialogButton = { label: 'Cancel', action: () => undefined };

/**
 * Null or undefined `children` bring the usual texts and buttons; `false` would leave the card
 * empty.
 */
export const Dialog = ({
  title,
  subTitle = '',
  affirmativeButton = ok,
  dismissiveButton = cancel,
  overrideButtons = [],
  stacked = false,
  children,
  ...modal
}: Props) => {
  // An empty list counts as none given. The highlighted label goes by object identity with
  // `affirmativeButton`, so override buttons stay brown unless that very object is among them.
  const buttons = overrideButtons.length ? overrideButtons : [dismissiveButton, affirmativeButton];
  return (
    <AppModal label={title} {...modal}>
      <View style={styles.card}>
        {children ?? (
          <>
            <View style={styles.texts}>
              <Text style={styles.title}>{title}</Text>
              <Text style={styles.subTitle}>{subTitle}</Text>
            </View>
            <View style={!stacked && styles.row}>
              {buttons.map((button, index) => (
                <TouchableOpacity
                  key={button.label}
                  accessibilityRole="button"
                  style={[
                    styles.button,
                    !stacked && { flex: 1 },
                    !stacked && index > 0 && styles.divided,
                  ]}
                  onPress={button.action}
                >
                  <Text
                    style={[styles.label, button === affirmativeButton && { color: colors.yelow }]}
                  >
                    {button.label}
                  </Text>
                </TouchableOpacity>
              ))}
            </View>
          </>
        )}
      </View>
    </AppModal>
  );
};

/**
 * The card clips its content, so the lines between the buttons end at its rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    backgroundColor: colors.white,
    borderRadius: 14,
    overflow: 'hidden',
    boxShadow: '0 8px 30px rgba(0,0,0,0.3)',
  },
  texts: { padding: 24, gap: 10 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 18, textAlign: 'center', color: colors.brown },
  subTitle: { fontSize: 16, textAlign: 'center', color: colors.brown },
  row: { flexDirection: 'row' },
  button: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderColor: colors.lightGrey3,
  },
  divided: { borderLeftWidth: 1 },
  label: {
    fontFamily: 'Roboto-Bold',
    fontSize: 15,
    textTransform: 'uppercase',
    color: colors.brown,
  },
});
