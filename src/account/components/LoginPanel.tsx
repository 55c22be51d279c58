/*
 * Holds the content of a form at the foot of the screen and lets it scroll when it doesn't fit. At
 * rest the panel is 500 high with round upper corners, and shrinks if there is less room; with the
 * keyboard open it fills all the height that is left.
 */
import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { keepKeyboard } from '../../platform/keepKeyboard';
import { colors } from '../../resources/colors';
import { useAppSelector } from '../../store/hooks';

/** Leaves the film in sight until the keyboard needs the room. */
export const LoginPanel = ({ children }: PropsWithChildren) => {
  // The upper inset counts only while the panel is open and reaches the top. The lower one always
  // does: an inset of 34 gives 34 + 12 = 46 below the content.
  const { top, bottom } = useSafeAreaInsets();
  const isKeyboardOpen = useAppSelector(({ settingsReducer }) => settingsReducer.keyboardIsVisible);
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.place}>
      <View
        {...keepKeyboard}
        style={[styles.panel, isKeyboardOpen ? [styles.open, { paddingTop: top }] : styles.resting]}
      >
        <ScrollView
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          contentContainerStyle={[styles.content, { paddingBottom: bottom + 12 }]}
        >
          {children}
        </ScrollView>
      </View>
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'flex-end' },
  panel: { backgroundColor: colors['light-grey2'], overflow: 'hidden' },
  resting: { height: 500, flexShrink: 1, borderTopLeftRadius: 30, borderTopRightRadius: 30 },
  open: { flex: 1 },
  content: { flexGrow: 1, paddingTop: 24, paddingHorizontal: 24, gap: 12 },
});
