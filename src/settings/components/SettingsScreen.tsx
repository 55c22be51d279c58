/*
 * Frames a titled screen whose children scroll in one column; innerRef reaches the scroll view
 * itself, so that a caller can scroll it.
 */
import type { PropsWithChildren, Ref } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import { column } from '../../components/column';
import { ScreenFrame } from '../../components/ScreenFrame';

type Props = PropsWithChildren<{ title: string; innerRef?: Ref<ScrollViewInstance> }>;

/** A list of setting rows. */
export const SettingsScreen = ({ title, innerRef, children }: Props) => (
  <ScreenFrame bgFill title={title}>
    <ScrollView ref={innerRef} contentContainerStyle={styles.list}>
      {children}
    </ScrollView>
  </ScreenFrame>
);

/**
 * With flexGrow a short list still fills the height, while a long one grows past it and scrolls.
 */
const styles = StyleSheet.create({
  list: {
    ...column,
    flexGrow: 1,
    gap: 8,
    padding: 13,
    paddingBottom: 30,
  },
});
