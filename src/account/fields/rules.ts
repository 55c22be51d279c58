/*
 * Collects the checks that forms apply to single fields, and combines some of them into ordered
 * rules for a new password. A check returns true when the value is fine, and each rule pairs a
 * check with the key of its message.
 */
import { isValidPhoneNumber } from 'libphonenumber-js/max';
import type { Rule, Rules, Texts } from '../../components/useForm';
import { regExEmail } from '../../contacts/patterns';

/** Typographic signs, symbols, private characters and emoji. */
const special = /[[\u2011-\u27bf\ue000-\uf8ff\u{1f000}-\u{1f7ff}\u{1f910}-\u{1f9ff}]/u;

/**
 * Without the anchors an address followed by other words would pass. The flag lets capitals
 * through.
 */
const wholeEmail = new RegExp(`^${regExEmail.source}$`, 'i');

const PASSWORD_LENGTH = 8;
const passwordParts = [/[A-Z]/, /[a-z]/, /\d/, /[ -/:-@[-`{-~]/];

export const isFilled = (value: string) => value !== '';
/**
 * A straight apostrophe and a plain hyphen pass, but a curly apostrophe (U+2019) or an en dash
 * (U+2013) lies in the refused range.
 */
export const hasNoSpecial = (value: string) => !special.test(value);
/**
 * Needs at least one character, so an empty value fails here too.
 */
export const isZipCode = (value: string) => /^[A-Za-z0-9äöåÄÖÅ\s-]+$/.test(value);
export const isEmail = (value: string) => wholeEmail.test(value.trim());
/**
 * No default country is given, so a number needs its + and country code.
 */
export const isPhone = (value: string) => isValidPhoneNumber(value);
const hasNoSpace = (value: string) => !/\s/.test(value);
const isLongEnough = (value: string) => value.length >= PASSWORD_LENGTH;
const isMixed = (value: string) => passwordParts.every(part => part.test(value));

export const passwordRules: Rule<Texts>[] = [
  [hasNoSpace, 'registration.error.password.notAllowedSpaces'],
  [isLongEnough, 'registration.error.password.minLength', { min: PASSWORD_LENGTH }],
  [isMixed, 'registration.error.password.mustIncludeSpecialCharacters'],
];

/**
 * Gets all values of the form as second argument, to compare the repetition with the password.
 */
const isRepeated = (value: string, { password }: { password: string }) => value === password;

/** A new password and its repetition. */
export const newPasswordRules = {
  password: [[isFilled, 'forgotPassword.error.newPasswordRequired'], ...passwordRules],
  passwordConfirm: [
    [isFilled, 'forgotPassword.error.newPasswordConfirmRequired'],
    [isRepeated, 'forgotPassword.error.newPasswordMissmatch'],
  ],
} satisfies Rules<{ password: string; passwordConfirm: string }>;
