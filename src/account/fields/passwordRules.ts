/*
 * Defines the password rules and the complete form for choosing a new password: start values,
 * rules and when errors show. The order of the rules matters, since the first one that fails gives
 * the message.
 */
import { isFilled, type Rule, type Rules } from '../../components/form/rules';

const LENGTH = 8;
/**
 * One pattern each for a capital, a small letter, a digit and an ASCII sign; a password must match
 * all four, so "forestforest" fails.
 */
const parts = [/[A-Z]/, /[a-z]/, /\d/, /[ -/:-@[-`{-~]/];

export const passwordRules: Rule[] = [
  [value => !/\s/.test(value), 'registration.error.password.notAllowedSpaces'],
  [value => value.length >= LENGTH, 'registration.error.password.minLength', { min: LENGTH }],
  [
    value => parts.every(part => part.test(value)),
    'registration.error.password.mustIncludeSpecialCharacters',
  ],
];

const start = { password: '', passwordConfirm: '' };

const rules: Rules<typeof start> = {
  password: [[isFilled, 'forgotPassword.error.newPasswordRequired'], ...passwordRules],
  passwordConfirm: [
    [isFilled, 'forgotPassword.error.newPasswordConfirmRequired'],
    [(value, { password }) => value === password, 'forgotPassword.error.newPasswordMissmatch'],
  ],
};

/** The form for a new password. Errors show from the first letter on, as the rules are many. */
export const newPassword = {
  start,
  rules,
  shows: ({ isTried, isChanged }: { isTried: boolean; isChanged: boolean }) => isTried || isChanged,
};
