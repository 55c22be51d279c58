import type { ComponentProps, ReactElement, ReactNode } from 'react';
import { View } from 'react-native';
import { BigButton } from './form/BigButton';
import { List } from './List';
import { PeopleNavigation } from './PeopleNavigation';
import { ScreenFrame } from './ScreenFrame';

type Props<Item> = {
  title: string;
  active: ComponentProps<typeof PeopleNavigation>['active'];
  renderRight?: ReactNode;
  data: Item[];
  renderRow: (item: Item) => ReactElement;
  /** The `method` of the `backendRead` that `load` dispatches. */
  read: string;
  load: () => Promise<unknown>;
  /** Label of the button that creates another group. */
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
        <List
          {...{ data, read, load }}
          ListHeaderComponent={<BigButton onPress={onCreate}>{createLabel}</BigButton>}
          ListHeaderComponentStyle={{ marginBottom: 8 }}
          renderItem={({ item }) => renderRow(item)}
        />
      </ScreenFrame>
    </View>
    <PeopleNavigation active={active} />
  </View>
);
