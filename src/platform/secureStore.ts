import * as Keychain from 'expo-secure-store';
import type { SecureStore } from './secureStore.types';

/** A phone in the pocket is locked and must still be able to sign in again. */
const options = { keychainAccessible: Keychain.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const secureStore = {
  read: name => Keychain.getItemAsync(name, options),
  write: (name, text) => Keychain.setItemAsync(name, text, options),
  remove: name => Keychain.deleteItemAsync(name, options),
} satisfies SecureStore;
