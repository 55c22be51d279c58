import { i18n } from '../resources/i18n';
import { makeReducer, put } from '../store/makeReducer';

export const vibrationActionTypes = { setNewVibrationType: 'SET_NEW_VIBRATION_TYPE' } as const;

export type VibrationTypeRecord = {
  key: string;
  defaultName: string;
  /** The user's own name for it. */
  name: string;
};

export type VibrationState = { vibrationTypes: VibrationTypeRecord[] };

const types = ['wave', 'pulse', 'volcano', 'tornado', 'storm', 'blast'] as const;

export const defaultVibrations: VibrationTypeRecord[] = types.map(key => ({
  key,
  defaultName: i18n.t(`vibration.types.${key}`),
  name: '',
}));

export const setNewVibrationType = (vibrationTypes: VibrationTypeRecord[]) => ({
  type: vibrationActionTypes.setNewVibrationType,
  payload: vibrationTypes,
});

/** The names belong to the phone: signing out leaves them. */
export const vibrationReducer = makeReducer<VibrationState>(
  { vibrationTypes: defaultVibrations },
  { [vibrationActionTypes.setNewVibrationType]: put('vibrationTypes') },
);
