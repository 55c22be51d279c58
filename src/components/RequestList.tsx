import type { ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { EmptyList } from './EmptyList';
import { ScreenFrame } from './ScreenFrame';
import { useFresh } from './useFresh';
import { usePull } from './usePull';

type Props<Item> = {
  title: string;
  data: Item[];
  renderCard: (item: Item) => ReactElement;
  emptyText: string;
  /** The `method` of what `load` reads. */
  read: string;
  load: () => Promise<unknown>;
  /** Milliseconds. */
  every: number;
};

/** The screen that lists invitations or contact requests for the user to answer. */
export const RequestList = <Item extends { id: number }>({
  title,
  data,
  renderCard,
  emptyText,
  read,
  load,
  every,
}: Props<Item>) => {
  useFresh(load, every);
  return (
    <ScreenFrame bgFill title={title}>
      <FlatList
        data={data}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={styles.list}
        refreshControl={usePull(load)}
        renderItem={({ item }) => renderCard(item)}
        ListEmptyComponent={<EmptyList read={read}>{emptyText}</EmptyList>}
      />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  list: { padding: 16, paddingTop: 24, gap: 10, width: '100%', maxWidth: 560, alignSelf: 'center' },
});
