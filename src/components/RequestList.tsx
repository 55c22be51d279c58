import { type ReactElement, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet } from 'react-native';
import { colors } from '../resources/colors';
import { useMounted } from '../resources/utils/hooks';
import { ScreenFrame } from './ScreenFrame';
import { Text } from './Text';
import { useFresh } from './useFresh';
import { usePull } from './usePull';

type Props<Item> = {
  title: string;
  data: Item[];
  renderCard: (item: Item) => ReactElement;
  emptyText: string;
  /** False when nobody answered. */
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
  const isMounted = useMounted();
  /** Before the first answer nobody knows whether the list is empty. */
  const [isKnown, setKnown] = useState(false);
  const refresh = async () => {
    const answer = await load();
    if (answer !== false && isMounted()) setKnown(true);
  };
  useFresh(refresh, every);
  return (
    <ScreenFrame bgFill title={title}>
      <FlatList
        data={data}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={styles.list}
        refreshControl={usePull(refresh)}
        renderItem={({ item }) => renderCard(item)}
        ListEmptyComponent={
          isKnown ? (
            <Text style={styles.empty}>{emptyText}</Text>
          ) : (
            <ActivityIndicator size="large" color={colors.yelow} style={{ marginTop: 40 }} />
          )
        }
      />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  list: { padding: 16, paddingTop: 24, gap: 10, width: '100%', maxWidth: 560, alignSelf: 'center' },
  empty: { marginTop: 40, fontSize: 17, textAlign: 'center', color: colors.brown },
});
