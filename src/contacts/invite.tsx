import { ask } from '../components/ConfirmationModalNew';
import { isPhone, regExEmail } from '../components/form/rules';
import { showFailure, showSuccess } from '../components/toast';
import { colors } from '../resources/colors';
import { i18n, type TextKey } from '../resources/i18n';
import { images } from '../resources/images';
import type { Step } from '../store/types';
import { addContact, addGuestContact, getContacts, type InvitationKind } from './actions';
import { regExPhone, withPlus } from './patterns';
import { accountOf, type ContactsReply, type PhoneContactRecord } from './records';
import { setPhoneContactAsInvited } from './setters';

/** Tells whether the text is a phone number or an e-mail address, or what is wrong with it. */
export const readAddress = (typed: string): { kind: InvitationKind } | { error: TextKey } => {
  if (regExPhone.test(typed)) {
    if (isPhone(withPlus(typed))) return { kind: 'phone' };
    return { error: 'manageHunters.error.phoneInvalid' };
  }
  if (regExEmail.test(typed)) return { kind: 'email' };
  const isNumber = typed !== '' && !Number.isNaN(Number(typed));
  return { error: `manageHunters.error.${isNumber ? 'phoneInvalid' : 'inputInvalid'}` };
};

/** Says that somebody's number is wrong. Some languages have the name amidst the text. */
export const wrongNumber = (name: string) => {
  const text = i18n.t('contacts.wrongPhoneFormat');
  return text.includes('{{name}}') ? text.replace('{{name}}', () => name) : `${name} ${text}`;
};

const agrees = (label: string, message?: string) =>
  ask({
    icon: <images.AddContact width={90} height={90} color={colors.yelow} />,
    label,
    messages: message ? [{ message }] : [],
    confirmText: i18n.t('button.yesSend'),
    cancelText: i18n.t('button.cancel'),
  });

const agreesToRequest = (whom: string) => agrees(`${i18n.t('contacts.doYouWantInvite')} ${whom}?`);

const refused = (text: TextKey) => showFailure(text, { title: 'contacts.error', lasts: 2500 });
const worked = (text: TextKey) => showSuccess(text, { title: 'contacts.done' });

const findTie = (reply: ContactsReply | false, accountId: number) => {
  const all = reply ? reply.contacts.flatMap(({ data }) => data) : [];
  const contact = all.find(one => accountOf(one) === accountId);
  return contact && (contact.accepted ? 'added' : 'asked');
};

/**
 * Adds a contact and tells how it went. True when the person is a contact now or has been asked.
 * Without a good answer the list of contacts tells.
 */
const request =
  (accountId: number): Step<Promise<boolean>> =>
  async dispatch => {
    const answer = await dispatch(addContact(accountId));
    const listing = dispatch(getContacts());
    const outcome = answer || findTie(await listing, accountId);
    if (!outcome) refused('contacts.contactNotAdded');
    else worked(outcome === 'asked' ? 'contacts.requestSent' : 'contacts.contactAdded');
    return outcome !== undefined;
  };

/**
 * Invites somebody without an account and tells how it went. True also when he had an invitation
 * before.
 */
const sendInvitation =
  (address: string, kind: InvitationKind): Step<Promise<boolean>> =>
  async dispatch => {
    const code = await dispatch(addGuestContact(address, kind));
    if (code === 200) worked('contacts.inviteSent');
    else refused(code === 204 ? 'contacts.inviteExist' : 'contacts.contactInviteNotSent');
    dispatch(getContacts());
    return code === 200 || code === 204;
  };

/** Invites a user of the app. `search` is the text that has found him. */
export const inviteUser =
  (accountId: number, search: string): Step<Promise<boolean>> =>
  async dispatch =>
    (await agreesToRequest(search)) && dispatch(request(accountId));

export const inviteGuest =
  (address: string, kind: InvitationKind): Step<Promise<boolean>> =>
  async dispatch => {
    const question = kind === 'phone' ? 'contacts.sendThroughtText' : 'contacts.sendToEmail';
    const isSure = await agrees(`${address} ${i18n.t('contacts.isNotMember')}`, i18n.t(question));
    return isSure && dispatch(sendInvitation(address, kind));
  };

/**
 * The address to which an invitation of somebody in the address book goes. A phone number must have
 * its country's code.
 */
export const wayTo = ({ phone = '', email = '' }: PhoneContactRecord) => {
  if (isPhone(withPlus(phone))) return { address: withPlus(phone), kind: 'phone' } as const;
  if (regExEmail.test(email)) return { address: email, kind: 'email' } as const;
};

/**
 * Invites somebody of the address book. A `corrected` number serves this one invitation; the
 * address book keeps its own.
 */
export const invitePhoneContact =
  (contact: PhoneContactRecord, corrected?: string): Step<Promise<boolean>> =>
  async dispatch => {
    const { record_id, id, name } = contact;
    const way = corrected ? ({ address: corrected, kind: 'phone' } as const) : wayTo(contact);
    const whom = way ? `${name}\n${way.address}` : name;
    const isSure = corrected || (await agreesToRequest(whom));
    if (!isSure) return false;
    const isInvited = id
      ? await dispatch(request(id))
      : way !== undefined && (await dispatch(sendInvitation(way.address, way.kind)));
    if (isInvited) dispatch(setPhoneContactAsInvited(record_id));
    return isInvited;
  };
