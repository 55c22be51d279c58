/*
 * Sorts typed text into a phone number, an e-mail address or an error, and sends invitations to
 * users and to people without an account. Both invitations take the same path: ask, send, show the
 * outcome, then reload the contacts without waiting for them. When the user declines the question,
 * nothing is sent and the result is false.
 */
import { isValidPhoneNumber } from 'libphonenumber-js/max';
import { ask } from '../components/ConfirmationModalNew';
import { regExEmail } from '../components/form/rules';
import { showFailure, showSuccess } from '../components/toast';
import { i18n, type TextKey } from '../resources/i18n';
import type { Step } from '../store/types';
import { addContact, addGuestContact, getContacts, type InvitationKind } from './actions';
import { regExPhone } from './patterns';

/** How somebody can be found and invited by what was typed, or what is wrong with it. */
export const readAddress = (typed: string): { kind: InvitationKind } | { error: TextKey } => {
  if (regExPhone.test(typed)) {
    // The plus serves this check only; the caller gets just the kind. '46701234567' is tested as
    // '+46701234567', while '0701234567' becomes '+0701234567' and is refused, as no country's
    // code starts with 0.
    const international = typed.startsWith('+') ? typed : `+${typed}`;
    if (isValidPhoneNumber(international)) return { kind: 'phone' };
    return { error: 'manageHunters.error.phoneInvalid' };
  }
  if (regExEmail.test(typed)) return { kind: 'email' };
  // Number('') is 0, so empty text has to be excluded or it would count as a phone number. '12345'
  // gives phoneInvalid, 'abc' gives inputInvalid.
  const isNumber = typed !== '' && !Number.isNaN(Number(typed));
  return { error: `manageHunters.error.${isNumber ? 'phoneInvalid' : 'inputInvalid'}` };
};

const agrees = (label: string, message?: string) =>
  ask({
    label,
    messages: message ? [{ message }] : [],
    confirmText: i18n.t('button.yesSend'),
    cancelText: i18n.t('button.cancel'),
  });

const refused = (text: TextKey) => showFailure(text, { title: 'contacts.error', lasts: 2500 });
const worked = (text: TextKey) => showSuccess(text, { title: 'contacts.done' });

/** `search` is what he was found by. True when he is a contact now or has been asked. */
export const inviteUser =
  (accountId: number, search: string): Step<Promise<boolean>> =>
  async dispatch => {
    if (!(await agrees(`${i18n.t('contacts.doYouWantInvite')} ${search}?`))) return false;
    const answer = await dispatch(addContact(accountId));
    if (!answer) refused('contacts.contactNotAdded');
    else worked(answer === 'asked' ? 'contacts.requestSent' : 'contacts.contactAdded');
    dispatch(getContacts());
    return answer !== false;
  };

/** True when somebody without an account has an invitation, by now or since long. */
export const inviteGuest =
  (address: string, kind: InvitationKind): Step<Promise<boolean>> =>
  async dispatch => {
    const question = kind === 'phone' ? 'contacts.sendThroughtText' : 'contacts.sendToEmail';
    const isSure = await agrees(`${address} ${i18n.t('contacts.isNotMember')}`, i18n.t(question));
    if (!isSure) return false;
    const code = await dispatch(addGuestContact(address, kind));
    if (code === 200) worked('contacts.inviteSent');
    else refused(code === 204 ? 'contacts.inviteExist' : 'contacts.contactInviteNotSent');
    dispatch(getContacts());
    // 204 means that an invitation exists already. The user sees that as a refusal, yet the caller
    // gets true, because the person has been invited.
    return code === 200 || code === 204;
  };
