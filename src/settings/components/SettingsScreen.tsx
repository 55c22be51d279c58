import type { PropsWithChildren, Ref } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ScreenFrame } from '../../components/ScreenFrame';

type Props = PropsWithChildren<{ title: string; innerRef?: Ref<ScrollView> }>;

/** A list of setting rows. */
export const SettingsScreen = ({ title, innerRef, children }: Props) => (
  <ScreenFrame bgFill title={title}>
    <ScrollView ref={innerRef} contentContainerStyle={styles.list}>
      {children}
    </ScrollView>
  </ScreenFrame>
);

const styles = StyleSheet.create({
  list: {
    flexGrow: 1,
    gap: 8,
    padding: 13,
    paddingBottom: 30,
    // On a wide window a switch stays near its label.
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
  },
});
