/*
 * Holds the blank sign-up form and, for the fields that are checked, pairs of a test and the text
 * that tells what is wrong. The form's type is taken from the blank values, so a field added there
 * needs no second declaration.
 */
import {
  hasNoSpecial,
  isEmail,
  isFilled,
  isPhone,
  isZipCode,
  type Rule,
  type Rules,
} from '../../components/form/rules';
import type { TextKey } from '../../resources/i18n';
import { passwordRules } from '../fields/passwordRules';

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
  newsletter: true,
  /** An e-mail address that the user stands by although it may not exist. */
  confirmedEmail: '',
};

export type Registration = typeof emptyRegistration;

const plain = (required: TextKey): Rule[] => [
  [hasNoSpecial, 'registration.error.noSpecialCharset'],
  [isFilled, required],
];

export const registrationRules: Rules<Registration> = {
  firstName: plain('registration.error.firstNameRequired'),
  lastName: plain('registration.error.lastNameRequired'),
  address: plain('registration.error.addressRequired'),
  zipcode: [
    [isFilled, 'registration.error.zipcodeRequired'],
    [isZipCode, 'registration.error.noSpecialCharset'],
  ],
  city: plain('registration.error.cityRequired'),
  email: [
    [value => isEmail(value) && !value.includes('+'), 'registration.error.email.invalid_format'],
  ],
  phone: [[isPhone, 'registration.error.phoneInvalid']],
  password: passwordRules,
};
