/*
 * Lays out a search field with a button beside it. The field takes the width that the button
 * leaves, and the text input props are handed on to it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { column } from '../../components/column';
import { SearchInput } from '../../components/SearchInput';

type Props = TextInputProps & {
  /** The round button beside the field. */
  children: ReactNode;
};

export const SearchBar = ({ children, ...input }: Props) => (
  <View style={styles.bar}>
    <SearchInput {...input} containerStyle={{ flex: 1 }} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    ...column,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 16,
  },
});
