/*
 * Gives the gallery its layout: a section is a titled region, a sample puts a name over its
 * widgets, and a row sets small ones side by side and wraps. None of them holds state.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';

type SectionProps = PropsWithChildren<{ title: string }>;

/**
 * The title is the heading, the label of the region and its `nativeID` at once, so titles have to
 * differ for the ids to be unique.
 */
export const Section = ({ title, children }: SectionProps) => (
  <View role="region" aria-label={title} nativeID={title} style={styles.section}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

/**
 * `style` is applied after the gap of 6 and can replace it.
 */
type SampleProps = PropsWithChildren<{ name: string; style?: ViewStyle }>;

/** One state of a widget under its name. */
export const Sample = ({ name, style, children }: SampleProps) => (
  <View style={[{ gap: 6 }, style]}>
    <Text style={styles.name}>{name}</Text>
    {children}
  </View>
);

/** Small samples side by side. */
export const Row = ({ children }: PropsWithChildren) => <View style={styles.row}>{children}</View>;

const styles = StyleSheet.create({
  section: { gap: 16, paddingVertical: 20 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 22, color: colors.brown },
  name: { fontSize: 13, color: colors.textLight },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, alignItems: 'flex-end' },
});
