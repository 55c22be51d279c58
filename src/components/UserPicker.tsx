import type { ComponentProps } from 'react';
import { type UserEntry, UserList } from './UserList';

type Props<User> = Omit<ComponentProps<typeof UserList<UserEntry>>, 'data' | 'onChange'> & {
  users: User[];
  chosen: User[];
  onChange: (chosen: User[]) => void;
  /** Tells users apart where their `id` does not. */
  keyOf?: (user: User) => unknown;
};

/**
 * A list to choose people from. The list may change with a search; chosen people who aren't listed
 * any more stay chosen.
 */
export const UserPicker = <User extends UserEntry>({
  users,
  chosen,
  onChange,
  keyOf = ({ id }) => id,
  ...list
}: Props<User>) => {
  const isIn = (all: User[], user: User) => all.some(other => keyOf(other) === keyOf(user));
  const take = (ticked: UserEntry[]) => {
    const ids = ticked.map(({ id }) => id);
    const kept = chosen.filter(user => !isIn(users, user));
    onChange([...kept, ...users.filter(({ id }) => ids.includes(id))]);
  };
  return (
    <UserList<UserEntry>
      {...list}
      data={users.map(user => ({ ...user, checked: isIn(chosen, user) }))}
      onChange={take}
    />
  );
};
