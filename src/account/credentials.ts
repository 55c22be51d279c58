import { biometrics } from '../platform/biometrics';
import { secureStore } from '../platform/secureStore';
import type { Step } from '../store/types';

/** The entries of the phone's secure store that hold a user name and a password. */
export const KEYCHAIN_SERVICES = {
  /** The credentials that the login form fills in by itself. */
  REMEMBER: 'toviskApp.rememberMe',
  /** The credentials that a finger or a face signs in with. */
  BIOMETRICS: 'toviskApp.biometrics',
  /** The credentials of the user who is signed in now, for signing in again without a question. */
  SESSION: 'toviskApp.session',
} as const;

type KeychainService = (typeof KEYCHAIN_SERVICES)[keyof typeof KEYCHAIN_SERVICES];

export type Credentials = { username: string; password: string };

const queues = new Map<KeychainService, Promise<unknown>>();

/**
 * Runs the steps for one entry one after the other: nobody waits for a writer, so a reader that
 * follows has to wait for its turn.
 */
const inTurn = <Result>(service: KeychainService, step: () => Promise<Result>) => {
  const turn = (queues.get(service) ?? Promise.resolve()).then(step);
  queues.set(
    service,
    turn.catch(() => undefined),
  );
  return turn;
};

/**
 * Stores credentials. Gives true once the writing has begun; a reader that follows sees it done.
 */
export const setBiometryCredentials = async (
  username: string,
  password: string,
  service: KeychainService,
) => {
  const text = JSON.stringify({ username, password } satisfies Credentials);
  inTurn(service, () => secureStore.write(service, text)).catch(() => undefined);
  return true;
};

export const resetBiometryCredentials = async (service: KeychainService) => {
  inTurn(service, () => secureStore.remove(service)).catch(() => undefined);
  return true;
};

const read = async (service: KeychainService): Promise<Credentials> => {
  const text = await secureStore.read(service);
  const { username, password }: Partial<Credentials> = text ? JSON.parse(text) : {};
  if (!username || !password) throw new Error('No credentials yet');
  return { username, password };
};

/** Reads credentials. Rejects unless both a user name and a password are stored. */
export const getBiometryCredentials = (service: KeychainService) =>
  inTurn(service, () => read(service));

const isSame = (one: string, other: string) =>
  one.trim().toLowerCase() === other.trim().toLowerCase();

/** Whether the finger signs in this user. On a shared phone it may sign in another hunter. */
export const isFingerOf = (username: string) =>
  getBiometryCredentials(KEYCHAIN_SERVICES.BIOMETRICS).then(
    stored => isSame(stored.username, username),
    () => false,
  );

/**
 * Replaces a stored password, unless it is another hunter's: his finger must not sign this user in.
 */
const renew = (username: string, password: string, service: KeychainService) => {
  inTurn(service, async () => {
    const stored = await read(service);
    if (isSame(stored.username, username))
      await secureStore.write(service, JSON.stringify({ username, password }));
  }).catch(() => undefined);
};

/** Stores a new password also for the form that fills itself in and for the finger. */
export const renewStoredPasswords =
  (username: string, password: string): Step =>
  (_dispatch, getState) => {
    const { rememberMe, fingerPrintAuthStatus } = getState().userReducer;
    if (String(rememberMe) === '1') renew(username, password, KEYCHAIN_SERVICES.REMEMBER);
    if (fingerPrintAuthStatus) renew(username, password, KEYCHAIN_SERVICES.BIOMETRICS);
  };

/** The password of the user who is signed in; "" when none is kept. */
export const sessionPassword = () =>
  getBiometryCredentials(KEYCHAIN_SERVICES.SESSION).then(
    ({ password }) => password,
    () => '',
  );

/** Gives the kind of the phone's sensor for fingers or faces, or null without one. */
export const isBiometrySupported = biometrics.kind;

export const getIsBiometryAvailable = () => biometrics.isReady().catch(() => false);

export const getIsFingerRegistered = async () => {
  const kind = await biometrics.kind().catch(() => null);
  return kind !== null;
};
