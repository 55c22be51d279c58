import { isValidPhoneNumber } from 'libphonenumber-js/max';
import type { TextKey } from '../../resources/i18n';

/** Tells whether a value is right, and the text for one that is wrong. */
export type Rule<Value = string, Values = unknown> = [
  isRight: (value: Value, values: Values) => boolean,
  message: TextKey,
  placeholders?: Record<string, unknown>,
];

export type Rules<Values> = { [Name in keyof Values]?: Rule<Values[Name], Values>[] };

/** Gives each wrong field with the first of its rules that fails. */
export const findErrors = <Values extends object>(rules: Rules<Values>, values: Values) => {
  const errors: { [Name in keyof Values]?: Rule<Values[Name], Values> } = {};
  for (const name of Object.keys(rules) as (keyof Values)[]) {
    const broken = rules[name]?.find(([isRight]) => !isRight(values[name], values));
    if (broken) errors[name] = broken;
  }
  return errors;
};

/** Finds an e-mail address anywhere in the text. */
export const regExEmail =
  // biome-ignore lint/suspicious/noControlCharactersInRegex: an address may quote them
  /(?:[a-z0-9!#$%&'*+/=?^_`{|}~-]+(?:\.[a-z0-9!#$%&'*+/=?^_`{|}~-]+)*|"(?:[\x01-\x08\x0b\x0c\x0e-\x1f\x21\x23-\x5b\x5d-\x7f]|\\[\x01-\x09\x0b\x0c\x0e-\x7f])*")@(?:(?:[a-z0-9](?:[a-z0-9-]*[a-z0-9])?\.)+[a-z0-9](?:[a-z0-9-]*[a-z0-9])?|\[(?:(?:25[0-5]|2[0-4][0-9]|[01]?[0-9][0-9]?)\.){3}(?:25[0-5]|2[0-4][0-9]|[01]?[0-9][0-9]?|[a-z0-9-]*[a-z0-9]:(?:[\x01-\x08\x0b\x0c\x0e-\x1f\x21-\x5a\x53-\x7f]|\\[\x01-\x09\x0b\x0c\x0e-\x7f])+)\])/i;

const wholeEmail = new RegExp(`^${regExEmail.source}$`, 'i');

/**
 * Characters that no name or address has: typographic signs, symbols, private characters and emoji.
 */
const special = /[[\u2011-\u27bf\ue000-\uf8ff\u{1f000}-\u{1f7ff}\u{1f910}-\u{1f9ff}]/u;

export const isFilled = (value: string) => value.trim() !== '';
export const hasNoSpecial = (value: string) => !special.test(value);
export const isZipCode = (value: string) => /^[A-Za-z0-9äöåÄÖÅ\s-]+$/.test(value);
export const isEmail = (value: string) => wholeEmail.test(value.trim());
export const isPhone = (value: string) => isValidPhoneNumber(value);
