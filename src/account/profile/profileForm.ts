import type { Rule, Rules, Texts } from '../../components/useForm';
import { dialCodeOf } from '../fields/chooseCountry';
import { hasNoSpecial, isFilled, isPhone, isZipCode } from '../fields/rules';
import type { UserRecord } from '../records';

/** What travels for no avatar. */
export const NO_ICON = 'undefined';

const text = (value: unknown) => (value === null || value === undefined ? '' : String(value));

/** The fields as the account has them. */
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

/** The form as it opens: somebody without a number finds his country's code. */
export const openProfile = (user: UserRecord): Profile => {
  const stored = storedProfile(user);
  return { ...stored, phone: stored.phone || dialCodeOf(stored.country) || '' };
};

const isCity = (value: string) => /^[A-Za-z0-9 åäöÅÄÖ]+$/.test(value.trim());

const account = (name: string) => `account.error.${name}`;
const registration = (name: string) => `registration.error.${name}`;

const plain = (required: string): Rule<Texts>[] => [
  [hasNoSpecial, account('noSpecialCharset')],
  [isFilled, account(required)],
];

export const profileRules: Rules<Profile> = {
  firstName: plain('firstNameRequired'),
  lastName: plain('lastNameRequired'),
  address: plain('addressRequired'),
  zipcode: [[isZipCode, registration('noSpecialCharset')]],
  city: [[isCity, account('noSpecialCharset')]],
  phone: [
    [isFilled, account('phoneRequired')],
    [isPhone, registration('checkPhoneNumber')],
  ],
};
