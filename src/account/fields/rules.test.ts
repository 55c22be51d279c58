/*
 * Checks the rules of the registration, profile and new password forms through the translated
 * messages a user would read, and the exchange of dial codes in a phone number. Each case lays a
 * few changed values over one valid person, so an error can only come from the change. A rule that
 * becomes too strict shows up in the cases that expect no errors.
 */
import { findErrors } from '../../components/form/rules';
import { withDialCode } from '../../resources/countries/phoneCodes';
import { i18n } from '../../resources/i18n';
import { profileRules, storedProfile } from '../profile/profileForm';
import { emptyRegistration, registrationRules } from '../signUp/rules';
import { newPassword } from './passwordRules';

/**
 * Valid in all three forms, yet full of things a strict rule might refuse: an apostrophe, hyphens,
 * Swedish letters, spaces in the numbers and capitals in the email address.
 */
const good = {
  firstName: 'Åsa',
  lastName: "O'Neill-Berg",
  address: 'Skogsvägen 1, 2 tr.',
  zipcode: '794 31',
  city: 'Orsa',
  country: 'SE',
  phone: '+46 70 123 45 67',
  email: 'Asa.Berg@Example.com',
  password: 'Forest-12',
  passwordConfirm: 'Forest-12',
};

/**
 * The values under test are spread last, so they replace the good ones.
 */
const forms = {
  registration: (values: object) =>
    findErrors(registrationRules, { ...emptyRegistration, ...good, ...values }),
  profile: (values: object) =>
    findErrors(profileRules, { ...storedProfile({}), ...good, ...values }),
  password: (values: object) => findErrors(newPassword.rules, { ...good, ...values }),
};

/**
 * Turns each failed rule, a tuple of test, message key and placeholders, into its translated text
 * under the field's name. No errors give an empty object.
 */
const wrong = (form: keyof typeof forms, values: object) =>
  Object.fromEntries(
    Object.entries(forms[form](values)).map(([name, [, message, placeholders]]) => [
      name,
      i18n.t(message, placeholders),
    ]),
  );

const special = 'Special symbols not available';
const tooShort = 'Your password must be at least 8 characters long';
/**
 * Only a part of these longer texts is compared.
 */
const mix = expect.stringContaining('a mix of lowercase and uppercase letters');
const checkPhone = expect.stringContaining('starts with a + sign');

it('takes ordinary people as they are', () => {
  for (const form of ['registration', 'profile', 'password'] as const)
    expect(wrong(form, {})).toEqual({});
});

it.each(['Tromsø', 'Málaga', 'Αθήνα', 'Łódź'])('takes somebody from %s', city => {
  for (const form of ['registration', 'profile'] as const)
    expect(wrong(form, { city })).toEqual({});
});

// Where several rules fail, the row names the message of the first: an empty password breaks the
// length and the mix, and is answered by the length. The same empty zipcode gets another message
// in the profile than in the registration.
it.each([
  ['registration', { firstName: '' }, 'First name is required'],
  ['registration', { lastName: 'Berg 🦌' }, special],
  ['registration', { address: 'Skogsvägen – 1' }, special],
  ['registration', { zipcode: '794/31' }, special],
  ['registration', { zipcode: '' }, 'ZIP-code is required'],
  ['registration', { city: '' }, 'City is required'],
  ['registration', { email: '' }, 'Please enter a valid email address'],
  ['registration', { email: 'asa+hunt@example.com' }, 'Please enter a valid email address'],
  ['registration', { email: 'asa@example.com or so' }, 'Please enter a valid email address'],
  ['registration', { phone: '' }, 'Phone number is not valid'],
  ['registration', { phone: '070 123 45 67' }, 'Phone number is not valid'],
  ['registration', { password: '' }, tooShort],
  ['registration', { password: 'Forest 12' }, "Your password can't contain spaces"],
  ['registration', { password: 'forestforest' }, mix],
  ['profile', { firstName: 'O’Neill' }, special],
  ['profile', { firstName: '' }, 'First name is required'],
  ['profile', { zipcode: '' }, special],
  ['profile', { city: '' }, special],
  ['profile', { city: 'Stoke-on-Trent' }, special],
  ['profile', { city: 'St. Moritz' }, special],
  ['profile', { phone: '' }, 'Phone number is required'],
  ['profile', { phone: '+46' }, checkPhone],
  ['password', { password: '', passwordConfirm: '' }, 'Please enter a new password'],
  ['password', { passwordConfirm: '' }, 'Please confirm your new password'],
  ['password', { passwordConfirm: 'Forest-13' }, "Passwords don't match"],
] as const)('%s: %j is answered by "%s"', (form, values, message) => {
  // The first key of a row is the field whose message is compared, so the field under test has to
  // stand first.
  const [name] = Object.keys(values);
  expect(wrong(form, values)[name]).toEqual(message);
});

// Columns are the number, the new code, the earlier code and the result. "+46 701" going from +46
// to +47 keeps " 701" behind the new code; "0701" does not start with the earlier code and stays.
it.each([
  ['', '+46', undefined, '+46'],
  ['+46 701', '+47', '+46', '+47 701'],
  ['0701', '+47', '+46', '0701'],
  ['0701', '+46', undefined, '0701'],
  ['+46 701', undefined, '+46', '+46 701'],
])('a number "%s" moved to %s from %s becomes "%s"', (phone, code, earlier, result) => {
  expect(withDialCode(phone, code, earlier)).toBe(result);
});
