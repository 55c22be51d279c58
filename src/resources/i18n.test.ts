import { act, renderHook } from '@testing-library/react';
import { i18n, useTranslation } from './i18n';
import { INTERVALS } from './intervals';
import { loadLanguage, translations } from './translations';

jest.mock('./translations', () => ({
  ...jest.requireActual('./translations'),
  loadLanguage: jest.fn(async () => false),
}));

const french = { common: { save: 'Enregistrer', none: '' }, hello: 'Bonjour {{name}} & {{other}}' };

beforeAll(() => {
  translations.fr = french;
});
afterEach(() => i18n.changeLanguage('en'));

test('finds the text of the language, else the English one, else gives the key back', () => {
  const english = i18n.t('button.inviteParticipant');
  expect(english).toBe('Invite participant');
  i18n.changeLanguage('fr');
  expect(i18n.t('common.save')).toBe('Enregistrer');
  expect(i18n.t('common.none')).toBe('');
  expect(i18n.t('button.inviteParticipant')).toBe(english);
  i18n.changeLanguage('xx');
  expect(i18n.t('button.inviteParticipant')).toBe(english);
  expect(i18n.t('Scan the barcode on the device box')).toBe('Scan the barcode on the device box');
});

test('never gives a group or a foreign member for a text', () => {
  for (const key of ['button', 'constructor', 'button.toString', 'button.x.y', ''])
    expect(i18n.t(key)).toBe(key);
  expect(i18n.t<{ today: string }>('calendar', { returnObjects: true })).toHaveProperty('today');
});

test('fills in values as they are and leaves what it has no value for', () => {
  i18n.changeLanguage('fr');
  expect(i18n.t('hello', { name: '<b>' })).toBe('Bonjour <b> & {{other}}');
});

test('a language that has yet to come shows in English, then also on the open screens', async () => {
  jest.useFakeTimers();
  jest
    .mocked(loadLanguage)
    .mockRejectedValueOnce(new Error('no signal'))
    .mockImplementationOnce(async code => {
      translations[code] = { hunt: { title: 'Jakt' } };
      return true;
    });
  const { result } = renderHook(() => useTranslation());
  await act(async () => i18n.changeLanguage('sv'));
  expect(result.current.t('hunt.title')).toBe('Hunt');
  await act(() => jest.advanceTimersByTimeAsync(INTERVALS.long));
  expect(result.current.t('hunt.title')).toBe('Jakt');
  jest.useRealTimers();
});
