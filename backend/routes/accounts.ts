/*
 * Handles the calls about a user's own account: signing up, changing the profile and its photo,
 * and deleting the account. Signing up and updating share the same checks, isComplete first and
 * hasPhone after it, and both write to the accounts list or to the profile object held in it.
 * Deleting calls a row of helpers that take the user's belongings out of the shared lists in
 * place, and the account itself leaves its list last.
 */
import type { Account, Model } from '../model';
import { photosIn } from '../photos';
import {
  badRequest,
  type Call,
  done,
  openRoute,
  reply,
  route,
  type SignedInCall,
  textIn,
} from '../router';
import { threadsOf } from './chat';
import { subscriptionsOf } from './dataPlans';
import { dropLicences } from './licences';
import { findByEmail, isGoodPassword } from './passwords';
import { dropTokens } from './users';

const photos = photosIn('uploads/user/photo/');

/** What people write into their profile themselves. */
const ownFields = [
  'name',
  'first_name',
  'last_name',
  'address',
  'phone',
  'city',
  'country',
  'zipcode',
];

/**
 * Turns the named form fields into an object with those names as keys, so that one list of names
 * decides what a caller may set.
 */
const readFields = (form: FormData, names: string[]) =>
  Object.fromEntries(names.map(name => [name, textIn(form, name)]));

/**
 * Keeps the digits and plus signs alone, so that "+46 70-123" and "+4670123" count as the same
 * number.
 */
const digits = (phone: unknown) => String(phone).replace(/[^\d+]/g, '');

/**
 * Both callers run isComplete first, so the number sought has digits in it. With `except`, a user
 * who keeps his number doesn't clash with himself.
 */
const hasPhone = ({ accounts }: Model, phone: string, except?: Account) =>
  accounts.some(other => other !== except && digits(other.profile.phone) === digits(phone));

/**
 * The number needs its country code: "+46 70 12 34" becomes "+46701234" and passes, while
 * "070-123456" fails for want of the plus sign.
 */
const isComplete = (fields: Record<string, string>) =>
  Boolean(fields.first_name && fields.last_name && /^\+\d{6,}/.test(digits(fields.phone)));

const register = ({ form, model }: Call) => {
  const email = textIn(form, 'email').toLowerCase();
  const password = String(form.get('password') ?? '');
  const fields = readFields(form, ownFields);
  if (!isComplete(fields) || !/^\S+@\S+$/.test(email)) return badRequest;
  // Gathers the failed checks under keys of their own, so that one answer can name several
  // problems. A check that passes spreads a falsy value, which adds no key.
  const errors = {
    ...(findByEmail(model, email) && { email_not_unique: 'The e-mail address is taken' }),
    ...(hasPhone(model, fields.phone) && { phone_not_unique: 'The phone number is taken' }),
    ...(!isGoodPassword(password) && { no_special_chars: 'The password is too weak' }),
  };
  if (Object.keys(errors).length) return reply({ status: 400, errors: [errors] });

  const id = model.nextId();
  // One new id serves as `id`, `user_id` and `mms_user_id`. A form carries text, so a country that
  // was null arrives as the word 'null' and is turned back here. `created_at` is UTC, cut to whole
  // seconds, with a space in place of the T.
  const profile = {
    ...fields,
    id,
    user_id: id,
    name: fields.name,
    email,
    country: fields.country === 'null' ? null : fields.country,
    language: textIn(form, 'language') || 'en',
    photo: null,
    icon: null,
    trail_color: '#CE6619',
    trail_duration: 0,
    sharingPosition: true,
    mms_user_id: id,
    created_at: new Date().toISOString().slice(0, 19).replace('T', ' '),
    logged: 0,
    review: '{}',
    showed_guide_popup: 0,
    block_notifications: '',
    critical_notifications: null,
    fwd_email: null,
  };
  // This backend sends no mail, so the new account needs no verified address.
  model.accounts.push({ id, password, isVerified: true, profile });
  return done;
};

/** Saves the profile, except for the e-mail address, by which an account is known. */
const update = ({ user, form, headers, model }: SignedInCall) => {
  // The icon can be set here but not when signing up. The e-mail address is left out of the names,
  // so a form that holds one changes nothing.
  const fields = readFields(form, [...ownFields, 'icon']);
  if (!isComplete(fields)) return reply({ status: 400, message: 'Something is missing' });
  if (hasPhone(model, fields.phone, user)) {
    const refusal = [{ phone_not_unique: 'The phone number is taken' }];
    return reply({ status: 400, message: 'The phone number is taken', data: refusal });
  }
  Object.assign(user.profile, fields);
  // Without a session for this cookie both ids are undefined, and the profile is still answered.
  const { PHPSESSID, JSESSIONID } = model.sessions.find(headers.cookie) ?? {};
  return reply({ status: 200, data: { ...user.profile, PHPSESSID, JSESSIONID } });
};

/** Removes items from the list itself, as others hold the same one. */
const dropFrom = <Item>(list: Item[], isDropped: (item: Item) => boolean) =>
  list.splice(0, list.length, ...list.filter(item => !isDropped(item)));

/** Removes the user's trackers and plans, so that somebody else can register them. */
const dropTrackers = ({ user, model }: SignedInCall) => {
  dropFrom(model.live.trackers, ({ ownerId }) => ownerId === user.id);
  dropFrom(subscriptionsOf(model), ({ userId }) => userId === user.id);
};

/**
 * Takes away direct chats alone. Messages written in teams and groups stay, and messageRecord
 * shows them with an empty name once their author's account is gone.
 */
const dropTalks = ({ user, model }: SignedInCall) =>
  dropFrom(threadsOf(model), ({ kind, people }) => kind === 'user' && people.includes(user.id));

/**
 * The steps before the last one work from the user's id or profile, and the account is taken off
 * the list after them. It is found by identity, not by id, as `user` is the very object in that
 * list.
 */
const deleteAccount = (call: SignedInCall) => {
  const { user, model } = call;
  photos.remove(user.profile, call);
  dropLicences(call);
  dropTokens(call);
  dropTrackers(call);
  dropTalks(call);
  model.phoneFixes.delete(user.id);
  model.sessions.closeAll(user.id);
  dropFrom(model.accounts, account => account === user);
  return reply({ status: 204 });
};

/**
 * Signing up is an open route because there is no account yet to sign in with. The photo routes
 * hand over the user's profile as the record that the photo belongs to.
 */
export const accounts = [
  openRoute('POST', 'users/register', register),
  route('POST', 'users/update', update),
  route('POST', 'users/upload/photo', call => photos.upload(call.user.profile, call)),
  route('DELETE', 'users/delete/photo', call => photos.remove(call.user.profile, call)),
  route('DELETE', 'users/trash/account', deleteAccount),
];
