/*
 * Holds the empty sign-up form and the checks on its fields, as pairs of a test and the key of its
 * error text. `Registration` is derived from the empty values, so a new field begins there.
 */
import type { Rule, Rules, Texts } from '../../components/useForm';
import {
  hasNoSpecial,
  isEmail,
  isFilled,
  isPhone,
  isZipCode,
  passwordRules,
} from '../fields/rules';

export const emptyRegistration = {
  firstName: '',
  lastName: '',
  address: '',
  zipcode: '',
  city: '',
  country: '',
  email: '',
  phone: '',
  password: '',
};

export type Registration = typeof emptyRegistration;

const error = (name: string) => `registration.error.${name}`;

const plain = (required: string): Rule<Texts>[] => [
  [hasNoSpecial, error('noSpecialCharset')],
  [isFilled, error(required)],
];

export const registrationRules: Rules<Registration> = {
  firstName: plain('firstNameRequired'),
  lastName: plain('lastNameRequired'),
  address: plain('addressRequired'),
  zipcode: [
    [isFilled, error('zipcodeRequired')],
    [isZipCode, error('noSpecialCharset')],
  ],
  city: plain('cityRequired'),
  email: [[value => isEmail(value) && !value.includes('+'), error('email.invalid_format')]],
  phone: [[isPhone, error('phoneInvalid')]],
  password: passwordRules,
};
