/*
 * Sets new passwords, for signed-in users directly and for others by a recovery code. The recovery
 * requests share one map of codes: requestCode stores a code, checkCode compares it without using
 * it up, and resetPassword finds the account by the code alone and then deletes it. Both ways of
 * setting a password ask isGoodPassword first.
 */
import { randomInt } from 'node:crypto';
import type { Model } from '../model';
import { type Call, done, openRoute, reply, route, type SignedInCall } from '../router';
import { createState } from '../state';

/** Codes for users who have forgotten their password, by account id. */
export const recoveryCodesOf = createState((_model: Model) => new Map<number, string>());

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789';
const CODE_LENGTH = 6;

/**
 * All of these must match: eight or more characters without white space, a capital, a small
 * letter, a digit and an ASCII punctuation mark. "Abcdef1!" passes, while "Abcdefg1" lacks the
 * mark.
 */
const parts = [/^\S{8,}$/, /[A-Z]/, /[a-z]/, /\d/, /[!-/:-@[-`{-~]/];

export const isGoodPassword = (password: string) => parts.every(part => part.test(password));

/**
 * Only the address that is asked for is trimmed and lower-cased, so profiles must hold theirs in
 * that form to be found.
 */
export const findByEmail = ({ accounts }: Model, email: string) =>
  accounts.find(({ profile }) => profile.email === email.trim().toLowerCase());

const refuse = (status: number, message: string) => reply({ status, message, code: status });

/** Makes a code for a new password. No mail is sent: the console shows the code. */
const requestCode = ({ query, model }: Call) => {
  const email = query.get('email') ?? '';
  const account = findByEmail(model, email);
  if (!account) return refuse(404, 'No such user');
  if (!account.isVerified) return refuse(401, 'The e-mail address is not verified');
  // The upper bound of randomInt is exclusive: with 36 characters the index runs from 0 to 35.
  const code = Array.from({ length: CODE_LENGTH }, () => LETTERS[randomInt(LETTERS.length)]);
  // An account has one code at a time, so a new request makes the former code useless.
  recoveryCodesOf(model).set(account.id, code.join(''));
  console.log(`  Recovery code for ${account.profile.email}: ${code.join('')}`);
  return done;
};

const checkCode = ({ query, model }: Call) => {
  const account = findByEmail(model, query.get('email') ?? '');
  const code = account && recoveryCodesOf(model).get(account.id);
  // An unknown address, an account without a code and a wrong code all get the same answer. A
  // right code stays in the map, since resetPassword still needs it.
  return code && code === query.get('code') ? done : refuse(404, 'Invalid code');
};

/** A code works once, and whoever was signed in with the old password no longer is. */
const resetPassword = ({ params, form, model }: Call) => {
  // The map leads from account to code, so it is searched by value. Without a match the id is
  // undefined, no account is found and the answer is 404.
  const [id] = [...recoveryCodesOf(model)].find(([, code]) => code === params.code) ?? [];
  const account = model.accounts.find(candidate => candidate.id === id);
  if (!account) return refuse(404, 'No such user');
  const password = String(form.get('password') ?? '');
  // This comes before the code is deleted, so after a password that is too weak the user can try
  // again with the same code.
  if (!isGoodPassword(password)) return refuse(400, 'The password is too weak');
  account.password = password;
  recoveryCodesOf(model).delete(account.id);
  model.sessions.closeAll(account.id);
  return done;
};

const changePassword = ({ user, form }: SignedInCall) => {
  const password = String(form.get('password') ?? '');
  if (!isGoodPassword(password)) return refuse(400, 'The password is too weak');
  user.password = password;
  return done;
};

export const passwords = [
  openRoute('GET', 'users/forgot-password', requestCode),
  openRoute('GET', 'users/validate', checkCode),
  openRoute('POST', 'users/reset-password/:code', resetPassword),
  route('POST', 'users/change-password', changePassword),
];
