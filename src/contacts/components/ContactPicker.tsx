import type { ComponentProps } from 'react';
import { type UserEntry, UserList } from '../../components/UserList';
import type { ContactRecord } from '../records';

type Props = Omit<ComponentProps<typeof UserList<UserEntry>>, 'data' | 'onChange'> & {
  contacts: ContactRecord[];
  chosen: ContactRecord[];
  onChange: (chosen: ContactRecord[]) => void;
};

const isIn = (contacts: ContactRecord[], { contact_user_id }: ContactRecord) =>
  contacts.some(contact => contact.contact_user_id === contact_user_id);

/** Lets choose from a list that may change with a search: who isn't listed any more stays chosen. */
export const ContactPicker = ({ contacts, chosen, onChange, ...list }: Props) => {
  // A guest has no account that could be in a group.
  const members = contacts.filter(({ contact_user_id }) => contact_user_id);
  const take = (ticked: UserEntry[]) => {
    const kept = chosen.filter(contact => !isIn(members, contact));
    const ids = ticked.map(({ id }) => id);
    onChange([...kept, ...members.filter(({ id }) => ids.includes(id))]);
  };
  return (
    <UserList<UserEntry>
      {...list}
      data={members.map(contact => ({ ...contact, checked: isIn(chosen, contact) }))}
      onChange={take}
    />
  );
};
