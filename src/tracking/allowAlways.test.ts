import { AppState } from 'react-native';
import { newStore } from '../app/testKit';
import { ask } from '../components/ConfirmationModalNew';
import { permissions } from '../platform/permissions';
import type { PermissionAnswer } from '../platform/permissions.types';
import { allowAlways } from './allowAlways';

jest.mock('../components/ConfirmationModalNew', () => ({ ask: jest.fn() }));
jest.mock('../platform/backgroundLocation', () => ({
  backgroundLocation: { setMode: async () => undefined },
}));
jest.mock('../platform/permissions', () => ({
  permissions: { check: jest.fn(), request: jest.fn(), openSettings: jest.fn() },
}));

const phone = jest.mocked(permissions);

const comeBack = async () => {
  const [[, listen]] = jest.mocked(AppState.addEventListener).mock.calls.slice(-1);
  listen('active');
};

it.each<[string, PermissionAnswer[], boolean[], PermissionAnswer, boolean]>([
  ['is on already', ['granted', 'granted'], [], 'granted', true],
  ['is given when asked for', ['denied', 'granted'], [true], 'granted', true],
  ['is not wanted', ['denied'], [false], 'denied', false],
  ['is given in the settings', ['denied', 'granted'], [true, true], 'blocked', true],
  ['is not given there', ['denied', 'denied'], [true, true], 'blocked', false],
])('the permission %s', async (_case, checks, answers, requested, isActive) => {
  jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove: jest.fn() });
  for (const check of checks) phone.check.mockResolvedValueOnce(check);
  for (const answer of answers) jest.mocked(ask).mockResolvedValueOnce(answer);
  phone.request.mockResolvedValueOnce(requested);
  phone.openSettings.mockImplementation(comeBack);
  const { dispatch, getState } = newStore();
  await dispatch(allowAlways());
  expect(getState().userReducer.backgroundGeoLocationActive).toBe(isActive);
  jest.resetAllMocks();
});
