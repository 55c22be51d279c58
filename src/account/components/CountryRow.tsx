/*
 * Draws one row of a list to choose from: a mark at the left, a bold name beside it, and the whole
 * row as the button. Both exported rows only prepare a mark and a label and hand the rest to the
 * same inner row, so a country and a command keep the same height, spacing and touch behaviour. No
 * state is held here; what a press does is up to the caller.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps, ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Flag } from '../../components/Flag';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import type { ListedCountry } from '../../resources/countries';

type RowProps = { isFirst?: boolean; onPress: () => void };

/**
 * The mark stands in a box 40 wide, so a circle of 26 gets 7 on either side and the names start at
 * 15 + 40 + 20 = 75 in rows of both kinds.
 */
const Row = ({ isFirst, onPress, mark, label }: RowProps & { mark: ReactNode; label: string }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    style={[styles.row, isFirst && styles.first]}
    onPress={onPress}
  >
    <View style={styles.mark}>{mark}</View>
    <Text style={styles.label}>{label}</Text>
  </Pressable>
);

export const CountryRow = ({ country, ...rest }: RowProps & { country: ListedCountry }) => (
  <Row {...rest} mark={<Flag code={country.code} size={40} />} label={country.name} />
);

type CommandProps = RowProps & { icon: ComponentProps<typeof Ionicons>['name']; label: string };

/** A row that looks like a country, but leads to another list. */
export const CommandRow = ({ icon, ...rest }: CommandProps) => (
  <Row
    {...rest}
    mark={
      <View style={styles.circle}>
        <Ionicons name={icon} size={16} color={colors.white} />
      </View>
    }
  />
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    minHeight: 60,
    paddingHorizontal: 15,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
  first: { borderTopLeftRadius: 30, borderTopRightRadius: 30 },
  mark: { width: 40, alignItems: 'center' },
  circle: {
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
  label: { flex: 1, fontFamily: 'Roboto-Bold', fontSize: 16, color: colors.black },
});
