import type { ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { colors } from '../resources/colors';
import { ScreenFrame } from './ScreenFrame';
import { Text } from './Text';
import { useFresh } from './useFresh';
import { usePull } from './usePull';

type Props<Item> = {
  title: string;
  data: Item[];
  renderCard: (item: Item) => ReactElement;
  emptyText: string;
  load: () => Promise<unknown>;
  /** Milliseconds. */
  every: number;
};

/** The screen of those requests that wait for the user's answer. */
export const RequestList = <Item extends { id: number }>({
  title,
  data,
  renderCard,
  emptyText,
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
        ListEmptyComponent={<Text style={styles.empty}>{emptyText}</Text>}
      />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  list: { padding: 16, paddingTop: 24, gap: 10, width: '100%', maxWidth: 560, alignSelf: 'center' },
  empty: { marginTop: 40, fontSize: 17, textAlign: 'center', color: colors.brown },
});
