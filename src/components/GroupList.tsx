import type { ComponentProps, ReactElement, ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { EmptyList } from './EmptyList';
import { BigButton } from './form/BigButton';
import { PeopleNavigation } from './PeopleNavigation';
import { ScreenFrame } from './ScreenFrame';
import { usePull } from './usePull';

type Props<Item> = {
  title: string;
  active: ComponentProps<typeof PeopleNavigation>['active'];
  renderRight?: ReactNode;
  data: Item[];
  renderRow: (item: Item) => ReactElement;
  /** The `method` of what `load` reads. */
  read: string;
  load: () => Promise<unknown>;
  /** Label of the button that makes another one. */
  createLabel: string;
  onCreate: () => void;
};

/** The screen that lists the teams or the contact groups. */
export const GroupList = <Item extends { id: number }>({
  title,
  active,
  renderRight,
  data,
  renderRow,
  read,
  load,
  createLabel,
  onCreate,
}: Props<Item>) => (
  <View style={{ flex: 1 }}>
    <View style={{ flex: 1 }}>
      <ScreenFrame bgFill title={title} renderRight={renderRight}>
        <FlatList
          data={data}
          keyExtractor={({ id }) => String(id)}
          contentContainerStyle={styles.list}
          refreshControl={usePull(load)}
          ListHeaderComponent={<BigButton onPress={onCreate}>{createLabel}</BigButton>}
          ListHeaderComponentStyle={{ marginBottom: 8 }}
          ListEmptyComponent={<EmptyList read={read} />}
          renderItem={({ item }) => renderRow(item)}
        />
      </ScreenFrame>
    </View>
    <PeopleNavigation active={active} />
  </View>
);

const styles = StyleSheet.create({
  list: { padding: 16, paddingTop: 24, gap: 10, width: '100%', maxWidth: 560, alignSelf: 'center' },
});
