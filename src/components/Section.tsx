/*
 * Stacks a title and a card, and wraps children that are a plain string in `Text`, since React
 * Native can't draw a bare string inside a `View`.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../resources/colors';
import { SectionTitle } from './SectionTitle';
import { Text } from './Text';

/** A white card under its heading. */
export const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={{ gap: 4 }}>
    <SectionTitle>{title}</SectionTitle>
    <View style={card}>
      {typeof children === 'string' ? <Text style={styles.text}>{children}</Text> : children}
    </View>
  </View>
);

/**
 * `as const` keeps 'center' a literal, as a style's type demands. `Section` may use it from above
 * because it reads it only when drawn.
 */
export const card = {
  minHeight: 48,
  justifyContent: 'center',
  paddingVertical: 8,
  paddingHorizontal: 14,
  borderRadius: 14,
  backgroundColor: colors.white,
} as const;

const styles = StyleSheet.create({
  text: { fontSize: 17, lineHeight: 23, color: colors.brown },
});
