import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../store/hooks';

/** What a step offers to do: at the foot of the panel, or below the field while somebody types. */
export const StepActions = ({ children }: PropsWithChildren) => {
  const isKeyboardOpen = useAppSelector(({ settingsReducer }) => settingsReducer.keyboardIsVisible);
  return <View style={[styles.actions, !isKeyboardOpen && styles.atFoot]}>{children}</View>;
};

const styles = StyleSheet.create({
  actions: { marginTop: 8, gap: 8, alignItems: 'center' },
  atFoot: { marginTop: 'auto' },
});
