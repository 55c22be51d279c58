import type { ComponentProps } from 'react';
import { UserPicker } from '../../components/UserPicker';
import type { ContactRecord } from '../records';

type Props = Omit<ComponentProps<typeof UserPicker<ContactRecord>>, 'users'> & {
  contacts: ContactRecord[];
};

export const accountOf = ({ contact_user_id }: ContactRecord) => contact_user_id;

/** A guest has no account that could be in a group. */
export const ContactPicker = ({ contacts, ...picker }: Props) => (
  <UserPicker {...picker} users={contacts.filter(accountOf)} keyOf={accountOf} />
);
