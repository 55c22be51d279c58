import { describeFailure } from '../api/backendCall';
import { log } from '../api/log';
import { note } from '../api/note';
import { ask } from '../components/ConfirmationModalNew';
import { regExEmail } from '../components/form/rules';
import { addressBook } from '../platform/addressBook';
import type { AddressBookEntry, AddressBookPhone } from '../platform/addressBook.types';
import { showAlert } from '../platform/alert';
import { permissions } from '../platform/permissions';
import { platformName } from '../platform/platformName';
import { i18n } from '../resources/i18n';
import type { Step } from '../store/types';
import { getPhoneContacts } from './actions';
import { specialNumberRegex } from './patterns';
import type { PhoneContactRecord } from './records';
import { updateContactPhone } from './setters';

/**
 * Asks for the right to read and write the address book. A user who has refused before is shown the
 * way to the settings. `onRefused` is called before that, to close a dialog that is in the way.
 */
const mayUseAddressBook = async (onRefused?: () => void) => {
  const answer = await permissions.request('contacts').catch(() => 'unavailable');
  if (answer === 'granted' || answer === 'limited') return true;
  onRefused?.();
  if (answer === 'unavailable') {
    showAlert(i18n.t('contacts.featureNotAvailable'));
    return false;
  }
  const opensSettings = await ask({
    label: i18n.t('contacts.permissionBlocked.title'),
    messages: [{ message: i18n.t('contacts.permissionBlocked.message') }],
    confirmText: i18n.t('button.goToSettings'),
    cancelText: i18n.t('button.noThanks'),
  });
  if (opensSettings) permissions.openSettings().catch(() => undefined);
  return false;
};

const cleaned = (number: string) => number.replace(/[-()\s]/g, '');

const fullName = ({ givenName = '', familyName = '' }: AddressBookEntry) =>
  `${givenName} ${familyName}`.trim();

/** The name of an entry; without a name its number or address. */
const contactName = (entry: AddressBookEntry) =>
  entry.givenName || entry.familyName
    ? fullName(entry)
    : (entry.phones[0]?.number ?? entry.emails[0] ?? '');

const nameInTeam = (entry: AddressBookEntry) =>
  platformName() === 'ios' ? fullName(entry) : (entry.displayName ?? '');

const describe = (entry: AddressBookEntry, name: string) => {
  const phones = entry.phones.map(({ number }) => cleaned(number));
  const [phone = ''] = phones;
  const [email = ''] = entry.emails;
  return {
    record_id: entry.recordId,
    name,
    phone,
    email: email.trim(),
    phones,
    emails: entry.emails,
  };
};

const SHORTEST_NUMBER = 8;

const canBeReached = ({ phone, email }: ReturnType<typeof describe>) =>
  (phone.length >= SHORTEST_NUMBER && !specialNumberRegex.test(phone)) || regExEmail.test(email);

const readContacts = async (nameOf: (entry: AddressBookEntry) => string) => {
  if (!(await mayUseAddressBook())) return;
  const entries = await addressBook.getAll().catch(error => {
    note('The address book cannot be read', error);
    return undefined;
  });
  return entries
    ?.map(entry => describe(entry, nameOf(entry)))
    .filter(contact => contact.name !== '' && canBeReached(contact));
};

/** Finds out who of the phone's address book uses the app, and stores the answer. */
export const checkPhoneContacts = (): Step<Promise<void>> => async dispatch => {
  const contacts = await readContacts(contactName);
  if (contacts) await dispatch(getPhoneContacts({ contacts }));
};

/**
 * Finds out who of the phone's address book can be invited to a team or a hunt, and stores the
 * answer. A team that is still to be created has no id yet.
 */
export const checkPhoneContactsForTeam =
  (teamId?: number): Step<Promise<void>> =>
  async dispatch => {
    const found = await readContacts(nameInTeam);
    const contacts = found?.map(contact => ({ ...contact, user_id: contact.record_id }));
    if (contacts) await dispatch(getPhoneContacts({ contacts, teamId }));
  };

/**
 * Puts a corrected number in the first place, as the app uses that one. The old first number stays
 * as the last.
 */
const withFirst = ([first, ...others]: AddressBookPhone[], number: string): AddressBookPhone[] => {
  const corrected = { ...first, label: 'mobile', number };
  return first ? [corrected, ...others, { label: first.label, number: first.number }] : [corrected];
};

/**
 * Corrects a number in the app and in the phone's address book. Gives the contact with the new
 * number even when the phone could not store it, and nothing when the user doesn't let the app use
 * the address book.
 */
export const correctPhone =
  (
    contact: PhoneContactRecord,
    phone: string,
    onRefused: () => void,
  ): Step<Promise<PhoneContactRecord | undefined>> =>
  async dispatch => {
    if (!(await mayUseAddressBook(onRefused))) return;
    const report = (method: string) => (failure: unknown) => {
      dispatch(log({ method, error: describeFailure(failure) }));
      return false as const;
    };
    const entries = (await addressBook.getAll().catch(report('readAddressBook'))) || [];
    const entry = entries.find(({ recordId }) => recordId === contact.record_id);
    const write = async () => {
      if (entry) await addressBook.update({ ...entry, phones: withFirst(entry.phones, phone) });
      return true;
    };
    const isKept = await write().catch(report('writeAddressBook'));
    if (isKept) dispatch(updateContactPhone({ recordId: contact.record_id, phone }));
    return { ...contact, phone };
  };
