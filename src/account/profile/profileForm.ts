import {
  hasNoSpecial,
  isFilled,
  isPhone,
  isZipCode,
  type Rule,
  type Rules,
} from '../../components/form/rules';
import { dialCodeOf } from '../../resources/countries/phoneCodes';
import type { TextKey } from '../../resources/i18n';
import type { UserRecord } from '../records';

/** The icon that the backend stores when no avatar is chosen. */
export const NO_ICON = 'undefined';

const text = (value: unknown) => (value === null || value === undefined ? '' : String(value));

/** The form's fields as the account has them. */
export const storedProfile = (user: UserRecord) => ({
  firstName: text(user.first_name),
  lastName: text(user.last_name),
  address: text(user.address),
  zipcode: text(user.zipcode),
  city: text(user.city),
  country: text(user.country),
  phone: text(user.phone),
  email: text(user.email),
  icon: user.icon || NO_ICON,
});

export type Profile = ReturnType<typeof storedProfile>;

/**
 * The values with which the form opens. An account without a phone number starts with its country's
 * dial code.
 */
export const openProfile = (user: UserRecord): Profile => {
  const stored = storedProfile(user);
  return { ...stored, phone: stored.phone || dialCodeOf(stored.country) || '' };
};

/** Allows letters of every language, digits and blanks, but neither dots nor hyphens. */
const isCity = (value: string) => /^[\p{L}\p{M}\d ]+$/u.test(value.trim());

const plain = (required: TextKey): Rule[] => [
  [hasNoSpecial, 'account.error.noSpecialCharset'],
  [isFilled, required],
];

export const profileRules: Rules<Profile> = {
  firstName: plain('account.error.firstNameRequired'),
  lastName: plain('account.error.lastNameRequired'),
  address: plain('account.error.addressRequired'),
  zipcode: [[isZipCode, 'registration.error.noSpecialCharset']],
  city: [[isCity, 'account.error.noSpecialCharset']],
  phone: [
    [isFilled, 'account.error.phoneRequired'],
    [isPhone, 'registration.error.checkPhoneNumber'],
  ],
};
