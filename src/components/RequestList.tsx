import type { ReactElement } from 'react';
import { List } from './List';
import { ScreenFrame } from './ScreenFrame';
import { useFresh } from './useFresh';

type Props<Item> = {
  title: string;
  data: Item[];
  renderCard: (item: Item) => ReactElement;
  emptyText: string;
  /** The `method` of the `backendRead` that `load` dispatches. */
  read: string;
  load: () => Promise<unknown>;
  /** Milliseconds between two calls of `load`. */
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
      <List {...{ data, read, load, emptyText }} renderItem={({ item }) => renderCard(item)} />
    </ScreenFrame>
  );
};
