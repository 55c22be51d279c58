import { biometrics } from '../platform/biometrics';
import { secureStore } from '../platform/secureStore';
import type { Step } from '../store/types';

/** The entries of the phone's secure store that hold a user name and a password. */
export const KEYCHAIN_SERVICES = {
  /** What the login form fills in by itself. */
  REMEMBER: 'toviskApp.rememberMe',
  /** What a finger or a face signs in with. */
  BIOMETRICS: 'toviskApp.biometrics',
  /** Who is signed in now; signing in again without a question needs it. */
  SESSION: 'toviskApp.session',
} as const;

type KeychainService = (typeof KEYCHAIN_SERVICES)[keyof typeof KEYCHAIN_SERVICES];

export type Credentials = { username: string; password: string };

const queues = new Map<KeychainService, Promise<unknown>>();

/** Writers do not wait for the store, so whoever reads after them has to wait for their turn. */
const inTurn = <Result>(service: KeychainService, step: () => Promise<Result>) => {
  const turn = (queues.get(service) ?? Promise.resolve()).then(step);
  queues.set(
    service,
    turn.catch(() => undefined),
  );
  return turn;
};

/** Gives true once the writing has begun; a reader that follows sees it done. */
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

/** Rejects unless both a user name and a password are stored. */
export const getBiometryCredentials = (service: KeychainService) =>
  inTurn(service, () => read(service));

const isSame = (one: string, other: string) =>
  one.trim().toLowerCase() === other.trim().toLowerCase();

/** On a shared phone the finger may sign in another hunter. */
export const isFingerOf = (username: string) =>
  getBiometryCredentials(KEYCHAIN_SERVICES.BIOMETRICS).then(
    stored => isSame(stored.username, username),
    () => false,
  );

/** The pair may be another hunter's, whose finger must not sign this one in. */
const renew = (username: string, password: string, service: KeychainService) => {
  inTurn(service, async () => {
    const stored = await read(service);
    if (isSame(stored.username, username))
      await secureStore.write(service, JSON.stringify({ username, password }));
  }).catch(() => undefined);
};

/** After a new password: the form that fills itself and the finger have to know it too. */
export const renewStoredPasswords =
  (username: string, password: string): Step =>
  (_dispatch, getState) => {
    const { rememberMe, fingerPrintAuthStatus } = getState().userReducer;
    if (String(rememberMe) === '1') renew(username, password, KEYCHAIN_SERVICES.REMEMBER);
    if (fingerPrintAuthStatus) renew(username, password, KEYCHAIN_SERVICES.BIOMETRICS);
  };

/** The password of whoever is signed in; "" when none is kept. */
export const sessionPassword = () =>
  getBiometryCredentials(KEYCHAIN_SERVICES.SESSION).then(
    ({ password }) => password,
    () => '',
  );

/** The kind of sensor, or null without one. */
export const isBiometrySupported = biometrics.kind;

export const getIsBiometryAvailable = () => biometrics.isReady().catch(() => false);

export const getIsFingerRegistered = async () => {
  const kind = await biometrics.kind().catch(() => null);
  return kind !== null;
};
