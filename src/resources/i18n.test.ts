/*
 * Checks how texts are looked up, filled in and loaded late, with a small French table beside the
 * real English texts. The active language is state of the module that all tests share, so it goes
 * back to English after each one.
 */
import { act, renderHook } from '@testing-library/react';
import { i18n, useTranslation } from './i18n';
import { INTERVALS } from './intervals';
import { loadLanguage, translations } from './translations';

// Keeps the real table, the same object that the lookup reads, and replaces only the loader.
jest.mock('./translations', () => ({
  ...jest.requireActual('./translations'),
  loadLanguage: jest.fn(),
}));

const french = {
  yes: 'Oui',
  cancel: '',
  newTag: { tags: '{{count}} & {{other}}' },
  calendar: { today: 'Aujourd’hui' },
};

beforeAll(() => {
  translations.fr = french;
});
afterEach(() => i18n.changeLanguage('en'));

test('finds the text of the language, else the English one', () => {
  // Needs no await: with nothing to load, the language is switched before the call returns.
  i18n.changeLanguage('fr');
  expect(i18n.t('yes')).toBe('Oui');
  expect(i18n.t('cancel')).toBe('');
  expect(i18n.t('button.inviteParticipant')).toBe('Invite participant');
  i18n.changeLanguage('en_US');
  expect(i18n.t('yes')).toBe('Yes');
  expect(i18n.toCapitals('yes')).toBe('YES');
});

test('gives lists and groups whole, with what the language lacks in English', () => {
  i18n.changeLanguage('fr');
  expect(i18n.texts('locationPermissions.enableLocation.steps.ios')).toHaveLength(3);
  // The keys come from the English group and each text from French where it exists, hence the mix.
  const { today, monthNames } = i18n.texts('calendar');
  expect([today, monthNames[0]]).toEqual(['Aujourd’hui', 'January']);
});

test('the backend may send a key or a text, and never gets a group or a foreign member', () => {
  expect(i18n.fromBackend('button.inviteParticipant')).toBe('Invite participant');
  // A group is passed over, and inherited members such as "constructor" are no keys of the table
  // itself.
  for (const sent of ['Anna. Is near', 'button', 'constructor', 'button.toString', 'ok.x.y', ''])
    expect(i18n.fromBackend(sent)).toBe(sent);
});

test('fills in values as they are and leaves what it has no value for', () => {
  i18n.changeLanguage('fr');
  expect(i18n.t('newTag.tags', { count: '<b>' })).toBe('<b> & {{other}}');
});

test('the former language shows until the new one has come, then also on the open screens', async () => {
  jest.useFakeTimers();
  jest
    .mocked(loadLanguage)
    .mockRejectedValueOnce(new Error('no signal'))
    .mockImplementationOnce(async code => {
      translations[code] = { yes: 'Ja' };
    });
  i18n.changeLanguage('fr');
  const { result } = renderHook(() => useTranslation());
  // The promise settles although the first load fails, because the failure only plans a retry.
  await act(async () => i18n.changeLanguage('sv'));
  expect(result.current.t('yes')).toBe('Oui');
  // Sets off that retry, whose load succeeds; the hook redraws by itself.
  await act(() => jest.advanceTimersByTimeAsync(INTERVALS.long));
  expect(result.current.t('yes')).toBe('Ja');
  jest.useRealTimers();
});
