/*
 * Holds the list of vibration types in the store, filled at first from a fixed set of keys.
 * Dispatching `setNewVibrationType` puts a whole new list in place of the old, so a caller sends
 * the unchanged records along with the changed one.
 */
import { createAction } from '@reduxjs/toolkit';
import { i18n } from '../resources/i18n';
import { makeReducer, on, put } from '../store/makeReducer';

export const vibrationActionTypes = { setNewVibrationType: 'SET_NEW_VIBRATION_TYPE' } as const;

export type VibrationTypeRecord = {
  key: string;
  defaultName: string;
  /** The user's own name for the vibration. */
  name: string;
};

type VibrationState = { vibrationTypes: VibrationTypeRecord[] };

export const vibrationKeys = ['wave', 'pulse', 'volcano', 'tornado', 'storm', 'blast'] as const;

/**
 * Runs once, as the module loads, so `defaultName` keeps the language of that moment.
 */
export const defaultVibrations: VibrationTypeRecord[] = vibrationKeys.map(key => ({
  key,
  defaultName: i18n.t(`vibration.types.${key}`),
  name: '',
}));

export const setNewVibrationType = createAction<VibrationTypeRecord[]>(
  vibrationActionTypes.setNewVibrationType,
);

/** The names belong to the phone: signing out leaves them. */
export const vibrationReducer = makeReducer<VibrationState>({ vibrationTypes: defaultVibrations }, [
  on(setNewVibrationType, put('vibrationTypes')),
]);
