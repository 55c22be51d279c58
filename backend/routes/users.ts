/*
 * Signs users in and out and keeps what their phones report: settings, push tokens, positions and
 * messages. Login is the one open route here; it opens a session whose cookie later calls bring
 * along, and the other handlers run for a signed-in user. Changes to settings are written straight
 * into the account's profile, so the next fetch of the profile shows them. Push tokens are kept
 * apart from sessions, and logging out doesn't remove them.
 */
import type { Model } from '../model';
import { readFix } from '../positions';
import { refusals } from '../refusals';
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
import { createState } from '../state';

/** Who is signed in on a phone, by the phone's push token. */
export const pushTokensOf = createState((_model: Model) => new Map<string, number>());

const login = ({ form, model }: Call) => {
  // The typed address is lowercased but the stored one isn't, so profiles must hold their email in
  // lower case to be found.
  const email = textIn(form, 'email').toLowerCase();
  const account = model.accounts.find(({ profile }) => profile.email === email);
  // An unknown address and a wrong password get the same answer. That an account isn't verified
  // shows only after the right password.
  if (!account || account.password !== form.get('password')) return reply(refusals.unauthorized);
  if (!account.isVerified) return reply(refusals.disabled);
  // Takes userId out, so that the rest can go into the reply as the session's ids.
  const { userId: _, ...ids } = model.sessions.open(account.id);
  return {
    headers: { 'set-cookie': `PHPSESSID=${ids.PHPSESSID}; Path=/; HttpOnly; SameSite=Lax` },
    body: { ...account.profile, ...ids },
  };
};

const profile = ({ user, headers, model }: SignedInCall) => {
  const { PHPSESSID, JSESSIONID } = model.sessions.find(headers.cookie) ?? {};
  return reply({ ...user.profile, PHPSESSID, JSESSIONID });
};

/** The fields of his record that a user can change one by one. */
const settings = [
  'language',
  'block_notifications',
  'fwd_email',
  'showed_guide_popup',
  'newsletter',
];

const updateSetting = ({ user, body }: SignedInCall) => {
  // The field's name comes from the request, and this list limits what can be overwritten:
  // 'email', for instance, gets 400.
  if (!settings.includes(body.setting)) return reply('Bad Request', 400);
  user.profile[body.setting] = body.value;
  return done;
};

const updateReview = ({ user, body: { platform, value } }: SignedInCall) => {
  if (!['android', 'ios'].includes(platform)) return reply('Bad Request', 400);
  // The review is stored as JSON text with one entry per platform. Merging keeps the other one:
  // {"ios":1} and a value of 2 for android give {"ios":1,"android":2}. An empty field counts as
  // {}.
  const review = JSON.parse(String(user.profile.review || '{}'));
  user.profile.review = JSON.stringify({ ...review, [platform]: value });
  return reply({ status: 200, review: user.profile.review });
};

const saveToken = ({ user, form, model }: SignedInCall) => {
  const token = textIn(form, 'token');
  if (!token) return badRequest;
  // Replaces an earlier user: a phone has one at a time.
  pushTokensOf(model).set(token, user.id);
  return done;
};

const deleteToken = ({ user, body, model }: SignedInCall) => {
  const tokens = pushTokensOf(model);
  // Removes the token only while it is still this user's. If somebody else has signed in on the
  // phone since, his entry stays, and the reply is the same.
  if (tokens.get(body.token) === user.id) tokens.delete(body.token);
  return done;
};

/**
 * Forgets the user on all his phones. Deleting from a Map while looping over it is allowed and
 * skips no entry.
 */
export const dropTokens = ({ user, model }: SignedInCall) => {
  const tokens = pushTokensOf(model);
  for (const [token, userId] of tokens) if (userId === user.id) tokens.delete(token);
};

const savePosition = ({ user, body, model }: SignedInCall) => {
  const fix = readFix(body.location);
  // An unreadable position is refused before anything is stored, so the last good one remains.
  if (!fix) return badRequest;
  model.phoneFixes.set(user.id, fix);
  return reply('OK');
};

/** Keeps messages to the maker with the logs. */
const keepMessage = ({ path, form, model }: SignedInCall) => {
  // The path is kept because two routes end here and only it tells them apart. Of form fields with
  // the same name the last one stays.
  model.logs.push({ path, body: Object.fromEntries(form) });
  return done;
};

const logout = ({ headers, model }: SignedInCall) => {
  const session = model.sessions.find(headers.cookie);
  if (session) model.sessions.close(session);
  return done;
};

export const users = [
  openRoute('POST', 'users/login', login),
  route('DELETE', 'users/logout', logout),
  route('GET', 'users/profile', profile),
  route('PUT', 'users/update-setting', updateSetting),
  route('PUT', 'users/update-review', updateReview),
  route('POST', 'users/set-device-token', saveToken),
  route('DELETE', 'users/delete-device-token', deleteToken),
  route('POST', 'users/save-position2', savePosition),
  route('POST', 'users/feedback', keepMessage),
  route('POST', 'users/device-register-error', keepMessage),
  route('GET', 'alarms', () => reply([])),
];
