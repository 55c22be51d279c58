/*
 * Serves the calls around a user's contacts: listing and finding people, sending and answering
 * requests, inviting guests, sharing and removing. One state per model holds the ties between
 * accounts and the invited guests, and the handlers change both arrays in place. New ties come
 * from `connect`, which `add` and `join` share; `answer`, `share` and `remove` work on existing
 * ones. When a tie is made, answered or removed, `tellBoth` sends word to the two people. Calls
 * that name a person take an account id, but answering a request takes the id of the tie.
 */
import {
  type CountryCode,
  parsePhoneNumberFromString as parsePhoneNumber,
} from 'libphonenumber-js/max';
import { withPlus } from '../../src/contacts/patterns';
import { type Circle, show, shownBy } from '../circles';
import { settingsIdOf } from '../live/records';
import type { Account, Model } from '../model';
import { badRequest, data, done, reply, route, type SignedInCall } from '../router';
import { createState } from '../state';
import { stockholmTime } from '../stockholmTime';
import { notify } from './notifications';

/** A contact request from one user to another. Once it is accepted, the two are contacts. */
type Tie = Circle & {
  askerId: number;
  askedId: number;
  /**
   * False while the request waits for an answer. A declined request is taken out of the list, so
   * no tie stands for a refusal.
   */
  isAccepted: boolean;
  /** In Stockholm's time. */
  createdAt: string;
};

/** Somebody without an account who was invited by phone number or e-mail address. */
type Guest = { id: number; hostId: number; contact: string; type: string };

const everything = { user: 1, dogs: 1 };

/**
 * Both people get an entry in `shown` at once, so a tie starts with each sharing everything.
 */
const tie = (id: number, askerId: number, askedId: number, isAccepted: boolean): Tie => ({
  ...{ id, askerId, askedId, isAccepted, createdAt: stockholmTime() },
  shown: new Map([askerId, askedId].map(userId => [userId, everything])),
});

/**
 * The handlers push to and splice these arrays, so a model has to get the same object back on each
 * call. Account 1001 starts with the contacts 1002 and 1003 and a waiting request from 1006.
 */
export const contactsOf = createState((_model: Model) => ({
  ties: [tie(701, 1001, 1002, true), tie(702, 1003, 1001, true), tie(703, 1006, 1001, false)],
  guests: [] as Guest[],
}));

/**
 * Expects `userId` to be one of the two; for anybody else it would return the asker.
 */
const otherOf = ({ askerId, askedId }: Tie, userId: number) =>
  askerId === userId ? askedId : askerId;

/**
 * Path parameters arrive as text, so "1002" is turned into a number before it is compared. An
 * account that is not verified counts as missing.
 */
const accountOf = ({ accounts }: Model, wanted: number | string) =>
  accounts.find(({ id, isVerified }) => isVerified && id === Number(wanted));

/**
 * Finds the tie whichever of the two asked, and whether or not it is accepted. Callers that need
 * an accepted contact must check `isAccepted` themselves.
 */
const tieBetween = ({ model, user }: SignedInCall, other: number) =>
  contactsOf(model).ties.find(
    found => [found.askerId, found.askedId].includes(user.id) && otherOf(found, user.id) === other,
  );

const trackersOf = ({ live }: Model, { id }: Account) =>
  live.trackers.filter(({ ownerId }) => ownerId === id);

/**
 * Each of the two gets four messages, one about positions and three about lists. It reads only the
 * ids in the tie, so it also works for a tie that has just been removed.
 */
const tellBoth = (model: Model, { askerId, askedId }: Tie) => {
  for (const id of [askerId, askedId]) {
    model.tell({ event: 'positions' }, id);
    for (const action of ['getContactRequests', 'getContacts', 'getNotifications'])
      model.tell({ action }, id);
  }
};

/**
 * A request that the user sent is listed with `accepted` 0, but one that he received is left to
 * `requests`. Tie 703 therefore shows up here for 1006 and not for 1001.
 */
export const contactRecords = ({ model, user }: SignedInCall) =>
  contactsOf(model)
    .ties.filter(
      ({ askerId, askedId, isAccepted }) =>
        askerId === user.id || (askedId === user.id && isAccepted),
    )
    .flatMap(known => {
      const contact = accountOf(model, otherOf(known, user.id));
      // The empty array vanishes in flatMap, so a tie to a missing or unverified account gives no
      // record at all.
      if (!contact) return [];
      const { name, email, phone, photo, icon } = contact.profile;
      const shown = shownBy(known, user.id);
      return {
        id: known.id,
        contact_user_id: contact.id,
        ...{ name, email, phone, photo, icon },
        guest: 0,
        accepted: Number(known.isAccepted),
        user_sharing: shown.user,
        dogs_sharing: shown.dogs,
      };
    });

/**
 * Guests have no profile, so the address they were invited by also serves as the name that sorting
 * and initials rely on.
 */
const guestRecords = ({ model, user }: SignedInCall) =>
  contactsOf(model)
    .guests.filter(({ hostId }) => hostId === user.id)
    .map(({ id, contact, type }) => ({
      id,
      name: contact,
      phone: type === 'phone' ? contact : '',
      email: type === 'email' ? contact : '',
      guest: 1,
      accepted: 0,
    }));

const allRecords = (call: SignedInCall) =>
  [...contactRecords(call), ...guestRecords(call)].sort((one, other) =>
    String(one.name).localeCompare(String(other.name)),
  );

const initialOf = ({ name }: { name: unknown }) => String(name)[0].toUpperCase();

const sections = (call: SignedInCall) => {
  const all = allRecords(call);
  // A Set keeps the order of insertion and the records are already sorted by name, so the titles
  // need no sorting of their own. Anders, Anna and Bo give A and B.
  const titles = [...new Set(all.map(initialOf))];
  // `ids` is built from the ties alone: guests have no account id, while people whose answer is
  // still awaited are included.
  return reply({
    status: 200,
    contacts: titles.map(title => ({
      title,
      data: all.filter(contact => initialOf(contact) === title),
    })),
    ids: contactRecords(call).map(contact => contact.contact_user_id),
  });
};

const requests = ({ model, user }: SignedInCall) =>
  reply({
    status: 200,
    requests: contactsOf(model)
      .ties.filter(({ askedId, isAccepted }) => askedId === user.id && !isAccepted)
      .flatMap(({ id, askerId, createdAt }) => {
        const asker = accountOf(model, askerId);
        if (!asker) return [];
        const { name, photo } = asker.profile;
        // Both ids are that of the tie, which the calls to accept or decline look for, and not
        // that of the asker.
        return { id, uc_id: id, name, photo: photo ?? '', created_at: createdAt };
      }),
  });

const digits = (value: unknown) => String(value).replace(/\D/g, '');

type Asker = Pick<SignedInCall, 'model' | 'user'>;

/**
 * An e-mail address or a phone number in a form that can be compared. Numbers are written in many ways: in
 * groups, without the plus, or as they are dialled in the asker's country.
 */
const plainAddress = ({ user }: Pick<Asker, 'user'>, address: unknown) => {
  const written = String(address ?? '').trim();
  if (written.includes('@')) return written.toLowerCase();
  const country = user.profile.country as CountryCode;
  // The order matters: the reading with a plus comes first, and the text as dialled in the user's
  // country is the fallback. For a Swedish user "070-987 65 43" thus ends up as +46709876543.
  const readings = [withPlus(written), written].map(text => parsePhoneNumber(text, country));
  // Text that neither reading accepts as a valid number is compared just as it was written,
  // without the outer spaces.
  return readings.find(number => number?.isValid())?.number ?? written;
};

/**
 * Both addresses are read with the same user's country, so a national and an international
 * spelling of one number are equal.
 */
export const isSameAddress = (asker: Pick<Asker, 'user'>, one: unknown, other: unknown) =>
  plainAddress(asker, one) === plainAddress(asker, other);

/** The user who has this phone number or e-mail address. */
export const ownerOf = (asker: Asker, address: unknown) => {
  const wanted = plainAddress(asker, address);
  return asker.model.accounts.find(
    ({ isVerified, profile: { email, phone } }) =>
      isVerified && (wanted.includes('@') ? email === wanted : digits(phone) === digits(wanted)),
  );
};

/**
 * Finding nobody is no error here: the reply keeps status 200 with a null contact. `searchUsers`
 * answers with an empty list in that case.
 */
const search = (call: SignedInCall) => {
  const { pattern } = call.body;
  const found = ownerOf(call, pattern);
  const contact = found && {
    id: found.id,
    name: found.profile.name,
    photo: found.profile.photo,
    icon: found.profile.icon,
  };
  return reply({ status: 200, contact: contact ?? null, search: pattern });
};

/** Finds a user by phone number or e-mail address, to invite him to a team or a hunt. */
const searchUsers = (call: SignedInCall) => {
  const found = ownerOf(call, call.body.pattern);
  if (!found) return data([]);
  const { name, icon, photo, email, phone } = found.profile;
  return data([{ id: found.id, name, icon, photo, email, phone }]);
};

type PhoneEntry = { phones?: string[]; emails?: string[] };

/** Tells who of an address book has an account, and who is a contact already. */
const matchPhone = (call: SignedInCall) => {
  const { model, user, body } = call;
  if (!Array.isArray(body.contacts)) return badRequest;
  // Worked out once for the whole address book, as these addresses do not depend on the entry
  // being matched. Guests of other hosts do not count.
  const invited = contactsOf(model)
    .guests.filter(({ hostId }) => hostId === user.id)
    .map(({ contact }) => plainAddress(call, contact));
  const match = (entry: PhoneEntry) => {
    const addresses = [...(entry.phones ?? []), ...(entry.emails ?? [])];
    // Phone numbers come before e-mail addresses, so if an entry's addresses belong to different
    // accounts, the first phone number with an owner decides.
    const account = addresses.map(address => ownerOf(call, address)).find(Boolean);
    const isGuest = addresses.some(address => invited.includes(plainAddress(call, address)));
    // Without an account, `invited` simply follows `guest`; an entry with an account gets
    // `invited: false` even if it was a guest before.
    if (!account) return { ...entry, isUser: false, guest: isGuest, invited: isGuest };
    // The user's own entry counts as a contact, although no tie leads from him to himself.
    const isContact = account === user || Boolean(tieBetween(call, account.id));
    const known = { id: account.id, contact: isContact, guest: isGuest };
    return { ...entry, isUser: true, id: account.id, user: known, invited: false };
  };
  return data((body.contacts as PhoneEntry[]).map(match));
};

const faceOf = ({ profile: { photo, icon } }: Account) => ({ photo: photo ?? '', icon });

export const tellOfRequest = (model: Model, request: Tie) => {
  const { id, askerId, askedId } = request;
  const asker = accountOf(model, askerId);
  if (!asker) return;
  const { name } = asker.profile;
  notify(model, askedId, {
    push: 'CONTACT_REQUEST',
    title: 'New contact request',
    body: `${name} wants to be your contact`,
    row: { details: { requestId: id, ...faceOf(asker) } },
    // Evaluated when it is called, not now, so it sees later changes: it turns false once the
    // request is accepted or its tie has left the list.
    isOpen: () => !request.isAccepted && contactsOf(model).ties.includes(request),
  });
};

const tellOfContact = (model: Model, toId: number, contact: Account) =>
  notify(model, toId, {
    push: 'CONTACT_UPDATE',
    title: 'New contact',
    body: `${contact.profile.name} is your contact now`,
    row: { details: { isUser: true, ...faceOf(contact) } },
  });

/**
 * Makes two users contacts at once when `isWanted` (the other's code was scanned) or when the other one has
 * already asked. Otherwise sends a contact request.
 */
const connect = (call: SignedInCall, isWanted: boolean) => {
  const { model, user, params } = call;
  const other = accountOf(model, params.id);
  // Nobody can become his own contact. The callers turn the missing result into their own error
  // reply.
  if (!other || other === user) return;
  const known = tieBetween(call, other.id);
  // A new tie always starts as a request from the caller, so `askedId` is the other person. Only a
  // tie that was there before can have the caller as `askedId`.
  const found = known ?? tie(model.nextId(), user.id, other.id, false);
  // Must be read before the next line changes the flag; otherwise a fresh contact could not be
  // told from an old one and nobody would be notified.
  const wasContact = found.isAccepted;
  // If 1006 asked 1001 and 1001 now adds 1006, `askedId` is 1001 and the waiting request is
  // accepted instead of a second one being made. An accepted tie never falls back.
  found.isAccepted ||= isWanted || found.askedId === user.id;
  if (!known) contactsOf(model).ties.push(found);
  // Asking again while the first request still waits takes neither branch, so the other person
  // gets no second notification.
  if (found.isAccepted && !wasContact) tellOfContact(model, other.id, user);
  else if (!known) tellOfRequest(model, found);
  tellBoth(model, found);
  return found;
};

const add = (call: SignedInCall) => {
  const made = connect(call, false);
  return made ? reply({ status: 200, accepted: Number(made.isAccepted) }) : badRequest;
};

const join = (call: SignedInCall) => {
  // Checked before `connect`, which would return an existing contact as a success. A request that
  // is still waiting passes and is accepted.
  if (tieBetween(call, Number(call.params.id))?.isAccepted) return reply({ status: 409 });
  return connect(call, true) ? done : reply({ status: 404 });
};

const inviteGuest = (call: SignedInCall) => {
  const { model, user, body } = call;
  const { contact, type } = body;
  if (!contact || !['phone', 'email'].includes(type)) return badRequest;
  const { guests } = contactsOf(model);
  // Compares normalised addresses, so the same number in another spelling adds no second guest.
  // Another host may invite the same person.
  const isKnown = guests.some(
    guest => guest.hostId === user.id && isSameAddress(call, guest.contact, contact),
  );
  // The HTTP reply stays a success; only `code` in the body tells a known guest (204) from a new
  // one (200).
  if (isKnown) return reply({ status: 200, code: 204 });
  guests.push({ id: model.nextId(), hostId: user.id, contact, type });
  return reply({ status: 200, code: 200 });
};

const remove = (call: SignedInCall) => {
  const found = tieBetween(call, Number(call.params.id));
  if (!found) return badRequest;
  const { ties } = contactsOf(call.model);
  // Works for waiting requests as well as for contacts, and for either of the two people.
  ties.splice(ties.indexOf(found), 1);
  const people = [found.askerId, found.askedId];
  // Control over trackers ends with the tie, in both directions: when 701 goes, trackers of 1001
  // lose 1002 as admin and those of 1002 lose 1001.
  for (const { ownerId, admins } of call.model.live.trackers)
    if (people.includes(ownerId)) admins.delete(otherOf(found, ownerId));
  tellBoth(call.model, found);
  return done;
};

const removeGuest = ({ model, user, params }: SignedInCall) => {
  const { guests } = contactsOf(model);
  const index = guests.findIndex(
    ({ id, hostId }) => id === Number(params.id) && hostId === user.id,
  );
  // Without this check splice would get -1 and remove the last guest in the list, whoever invited
  // him. A guest of another host is treated as missing.
  if (index < 0) return badRequest;
  guests.splice(index, 1);
  return done;
};

const share = (call: SignedInCall) => {
  const { model, user, body } = call;
  const other = Number(call.params.id);
  const found = tieBetween(call, other);
  // Sharing can be changed only after the request was accepted.
  if (!found?.isAccepted) return badRequest;
  show(found, user.id, body);
  // Only the other person is told, since the change concerns what he gets to see of this user.
  model.tell({ event: 'positions' }, other);
  return done;
};

/**
 * Builds the handlers for accepting and for declining, which differ only in this flag.
 */
const answer = (isAccepted: boolean) => (call: SignedInCall) => {
  const { ties } = contactsOf(call.model);
  const found = ties.find(
    ({ id, askedId }) => id === Number(call.params.id) && askedId === call.user.id,
  );
  // Only the person who was asked gets this far, and only once: an accepted tie can no longer be
  // declined, just removed.
  if (!found || found.isAccepted) return badRequest;
  if (isAccepted) {
    found.isAccepted = true;
    tellOfContact(call.model, found.askerId, call.user);
  } else ties.splice(ties.indexOf(found), 1);
  // `found` still holds both ids after the splice, so the asker also hears of a declined request.
  tellBoth(call.model, found);
  return done;
};

/** The user's own trackers that a contact may control, by the ids of their settings. */
const controlled = ({ model, user, query }: SignedInCall) =>
  data(
    trackersOf(model, user)
      .filter(({ admins }) => admins.has(Number(query.get('id'))))
      .map(({ id }) => settingsIdOf(id)),
  );

export const contacts = [
  route('GET', 'contacts', sections),
  route('GET', 'contacts/list', call => reply({ status: 200, contacts: allRecords(call) })),
  route('GET', 'contacts/requests', requests),
  route('POST', 'contacts/search', search),
  route('POST', 'users/search', searchUsers),
  route('POST', 'contacts/phone', matchPhone),
  route('POST', 'contacts/guest', inviteGuest),
  route('POST', 'contacts/:id', add),
  route('POST', 'contacts/join/:id', join),
  route('DELETE', 'contacts/:id', remove),
  route('DELETE', 'contacts/guest/:id', removeGuest),
  route('PUT', 'contacts/share/:id', share),
  route('PUT', 'contacts/accept-request/:id', answer(true)),
  route('DELETE', 'contacts/decline-request/:id', answer(false)),
  route('GET', 'sharing/admin/devices', controlled),
];
