import { describeFailure, isObjectReply } from '../../api/backendCall';
import { plainClient } from '../../api/client';
import { BASE_URL } from '../../api/config';
import { log } from '../../api/log';
import type { Refusals } from '../../components/form/useForm';
import { deviceInfo } from '../../platform/deviceInfo';
import { localeCode } from '../../platform/locale';
import { platformName } from '../../platform/platformName';
import { INTERVALS } from '../../resources/intervals';
import { signOut } from '../../settings/actions';
import type { Step } from '../../store/types';
import { setCredentials } from '../actions';
import { KEYCHAIN_SERVICES, resetBiometryCredentials } from '../credentials';
import { setFingerPrintStatus } from '../setters';
import { checkPassword } from '../signIn';
import { validateEmail } from './outside';
import type { Registration } from './rules';

const passing = ['valid', 'catch-all'];

/**
 * Checks an e-mail address. True when it seems to exist, else a better one if the service knows
 * any.
 */
export const checkEmail =
  (email: string): Step<Promise<true | { didYouMean?: string }>> =>
  async dispatch => {
    try {
      const verdict = await validateEmail(email);
      if (!verdict.status || passing.includes(verdict.status)) return true;
      const method = 'handleSubmitForm validateEmail';
      dispatch(log({ method, payload: email, error: JSON.stringify(verdict) }));
      const isTypo = verdict.sub_status === 'possible_typo';
      return { didYouMean: isTypo ? verdict.did_you_mean : undefined };
    } catch {
      return {};
    }
  };

/** What the backend can have against a new account, each with the field and its text. */
const refusals: Record<string, Refusals<Registration>> = {
  email_not_unique: { email: 'registration.error.email.not_unique' },
  phone_not_unique: { phone: 'registration.error.phone_not_unique' },
  no_special_chars: { password: 'registration.error.passwordMissmatch' },
};

const readErrors = ([first]: object[]) =>
  Object.assign(
    {},
    ...Object.keys(first ?? {}).map(key => refusals[key]),
  ) as Refusals<Registration>;

type Sent = Registration & { ip?: string };

const toFields = (form: Sent, language: string) => ({
  name: `${form.firstName} ${form.lastName}`,
  first_name: form.firstName,
  last_name: form.lastName,
  email: form.email,
  password: form.password,
  address: form.address,
  phone: form.phone,
  city: form.city,
  country: form.country || 'null',
  zipcode: form.zipcode,
  newsletter: form.newsletter ? '1' : '0',
  locale: localeCode(),
  language,
  platform: platformName(),
  version: deviceInfo.appVersion(),
  ip: form.ip || 'null',
});

/** The e-mail address that was sent last: its account may exist although the answer got lost. */
let lastSent: string | undefined;

/**
 * Whether the account has this password. An account whose e-mail address is not confirmed yet is
 * refused as disabled, but only with the right password.
 */
const isOwn =
  ({ email, password }: Sent): Step<Promise<boolean>> =>
  async dispatch => {
    const verdict = await dispatch(checkPassword(email, password, 'RegisterScreen'));
    return verdict === 'right' || verdict === 'accountDisabled';
  };

/**
 * Creates an account. Gives true, else what is wrong with which field; no field after a failure.
 * The phone is handed over to the new account, unless its user has left the form and goes on with
 * his old one.
 */
export const register =
  (form: Sent, isFormOpen: () => boolean): Step<Promise<true | Refusals<Registration>>> =>
  async (dispatch, getState) => {
    const keepCredentials = () => dispatch(setCredentials(form.email, form.password));
    // The sign-in form then opens with this address. A user who came here because the app found no
    // network at its start is still signed in, and needs his own credentials until the new account
    // exists.
    if (!getState().userReducer.data.id) keepCredentials();
    const wasSent = lastSent === form.email;
    lastSent = form.email;
    const url = `${BASE_URL}users/register`;
    const report = (error: string) => {
      const payload = JSON.stringify({ url });
      dispatch(log({ method: 'handleSubmitForm RegisterScreen', payload, error }));
    };
    try {
      const fields = toFields(form, getState().settingsReducer.language);
      const reply = await plainClient.postForm(url, fields, { timeout: INTERVALS.extraLong });
      if (!isObjectReply(reply)) {
        report(JSON.stringify(reply.data));
        return {};
      }
      const errors = reply.data.status === 200 ? undefined : readErrors(reply.data.errors ?? []);
      const isThere = errors?.email && wasSent && (await dispatch(isOwn(form)));
      if (errors && !isThere) return errors;
      if (getState().userReducer.data.id) {
        if (!isFormOpen()) return true;
        dispatch(signOut());
      }
      keepCredentials();
      resetBiometryCredentials(KEYCHAIN_SERVICES.REMEMBER);
      resetBiometryCredentials(KEYCHAIN_SERVICES.BIOMETRICS);
      dispatch(setFingerPrintStatus(false));
      return true;
    } catch (failure) {
      report(describeFailure(failure));
      return {};
    }
  };
