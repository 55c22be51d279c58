import { createAction } from '@reduxjs/toolkit';
import type { MainParams } from '../../resources/navigation';
import { crashed, makeReducer, on, signedOut } from '../../store/makeReducer';

/** The screen of a form, and its parameters where the screen has several forms. */
export type FormPlace = {
  [Screen in keyof MainParams]: [screen: Screen, params?: MainParams[Screen]];
}[keyof MainParams];

type UnsentForm = {
  /** Identifies the form. Contains the user's id, so that nobody else finds it. */
  key: string;
  place: FormPlace;
  /** The values that the user has changed, and how far the sending has come. */
  changes: object;
  /**
   * True for a form that isn't offered: its user is on another screen or on the map, which leads
   * back to it.
   */
  isWaiting?: boolean;
};

type FormState = { unsentForms: UnsentForm[] };

export const storeUnsentForm = createAction<UnsentForm>('STORE_UNSENT_FORM');
export const removeUnsentForm = createAction<string>('REMOVE_UNSENT_FORM');

const initial: FormState = { unsentForms: [] };

const without = ({ unsentForms }: FormState, gone: string) =>
  unsentForms.filter(({ key }) => key !== gone);

export const formReducer = makeReducer<FormState>(initial, [
  on(storeUnsentForm, (state, form) => ({ unsentForms: [...without(state, form.key), form] })),
  on(removeUnsentForm, (state, key) => ({ unsentForms: without(state, key) })),
  on(signedOut, () => initial),
  // After a crash the forms stay: what the user has typed exists nowhere else.
  on(crashed, state => state),
]);
