/*
 * Answers the requests for contacts, requests and groups with empty lists, each wrapped in an
 * object that carries its own status.
 */
import { reply, route } from '../router';

export const contacts = [
  route('GET', 'contacts', () => reply({ status: 200, contacts: [], ids: [] })),
  route('GET', 'contacts/requests', () => reply({ status: 200, requests: [] })),
  route('GET', 'contacts/groups', () => reply({ status: 200, groups: [] })),
  route('GET', 'contacts/group/contacts/:id', () => reply({ status: 200, contacts: [] })),
];
