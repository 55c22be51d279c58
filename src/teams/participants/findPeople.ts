import { readAddress } from '../../contacts/invite';
import { regExPhone } from '../../contacts/patterns';
import type { TextKey } from '../../resources/i18n';
import type { Step } from '../../store/types';
import { findByAddress } from '../actions';
import type { InviteCandidateRecord } from '../records';
import { type Insiders, reasonAgainst } from './insiders';
import { fromMember, guest } from './invitees';

type Finding =
  | { error: TextKey }
  | { people: InviteCandidateRecord[] }
  /** Somebody without an account, who can be invited as a guest. */
  | { stranger: InviteCandidateRecord };

/** Removes blanks: phone numbers are often written in groups. */
const tidy = (typed: string) => (/[a-z@]/i.test(typed) ? typed.trim() : typed.replace(/\s/g, ''));

/**
 * Looks for people by e-mail address or phone number. A number without its country's code can find
 * an account, too.
 */
export const findPeople =
  (typed: string, insiders: Insiders): Step<Promise<Finding>> =>
  async dispatch => {
    const address = tidy(typed);
    const isNumber = regExPhone.test(address);
    const reading = readAddress(address);
    const mistake = 'error' in reading ? reading : undefined;
    if (mistake && !isNumber) return mistake;

    const stranger = guest(address, isNumber ? 'phone' : 'email');
    const known = reasonAgainst(insiders, stranger);
    if (known) return { error: known };

    const users = await dispatch(findByAddress(address));
    if (!users) return { error: 'contacts.errorMessage' };
    if (users.length === 0) return mistake ?? { stranger };

    const people = users.map(user => ({
      ...fromMember(user),
      phone: (isNumber && !mistake) || !user.email ? (user.phone ?? '') : '',
    }));
    // Checked again by account: it may have another address than the one that the team knows.
    const reasons = people.map(person => reasonAgainst(insiders, person));
    const [reason] = reasons;
    if (reason && reasons.every(Boolean)) return { error: reason };
    return { people: people.filter((_, index) => !reasons[index]) };
  };
