import { createAction } from '@reduxjs/toolkit';
import type { MainParams } from '../../resources/navigation';
import { crashed, makeReducer, on, signedOut } from '../../store/makeReducer';

/** The screen of a form, and whose form it is where there are several. */
export type FormPlace = {
  [Screen in keyof MainParams]: [screen: Screen, params?: MainParams[Screen]];
}[keyof MainParams];

type UnsentForm = {
  /** Names the user, too: nobody else finds his form. */
  key: string;
  place: FormPlace;
  /** What the user has changed in it, and how far the sending has come. */
  changes: object;
  /** Not offered: its user has gone on to another screen, or to the map, which leads back to it. */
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
  // What the user has typed exists nowhere else.
  on(crashed, state => state),
]);
