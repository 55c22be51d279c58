import type { Ref } from 'react';
import {
  FlatList,
  type FlatListProps,
  SectionList,
  type SectionListProps,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { dragWithKeyboard } from '../platform/keyboard';
import { useBusy } from '../resources/utils/hooks';
import { column } from './column';
import { EmptyList } from './EmptyList';

type Common = {
  /** Loads the list again when the user pulls it down. */
  load?: () => Promise<unknown>;
  /** The `method` of the `backendRead` that brings the list. */
  read?: string;
  /** Shown when there is nothing in the list. */
  emptyText?: string | null;
  contentContainerStyle?: FlatListProps<unknown>['contentContainerStyle'];
};

const useCommon = ({ load, read, emptyText, contentContainerStyle = styles.rows }: Common) => {
  const [refreshing, whileRefreshing] = useBusy();
  return {
    refreshing,
    onRefresh: load && (() => whileRefreshing(load())),
    ListEmptyComponent: read ? <EmptyList read={read}>{emptyText}</EmptyList> : undefined,
    keyboardShouldPersistTaps: 'handled',
    keyboardDismissMode: dragWithKeyboard,
    // Keeps the rows clear of an iPhone's home bar.
    contentInsetAdjustmentBehavior: 'automatic',
    contentContainerStyle: [column, contentContainerStyle] as ViewStyle[],
  } as const;
};

type ListProps<Item> = Common & FlatListProps<Item> & { ref?: Ref<FlatList<Item>> };

/**
 * A screen's list of rows with an `id`. Properties of a `FlatList` take precedence over the usual
 * ones.
 */
export const List = <Item,>({
  load,
  read,
  emptyText,
  contentContainerStyle,
  ...list
}: ListProps<Item>) => (
  <FlatList {...useCommon({ load, read, emptyText, contentContainerStyle })} {...list} />
);

type SectionsProps<Item, Section> = Common &
  SectionListProps<Item, Section> & { ref?: Ref<SectionList<Item, Section>> };

/** A `List` with headings. */
export const SectionedList = <Item, Section>({
  load,
  read,
  emptyText,
  contentContainerStyle,
  ...list
}: SectionsProps<Item, Section>) => (
  <SectionList
    {...useCommon({ load, read, emptyText, contentContainerStyle })}
    initialNumToRender={100}
    stickySectionHeadersEnabled={false}
    {...list}
  />
);

const styles = StyleSheet.create({
  rows: { padding: 16, paddingTop: 24, gap: 10 },
});
