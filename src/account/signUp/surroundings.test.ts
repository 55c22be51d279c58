/*
 * Tests how the sign-up form learns about the phone, its country and its language, and how the
 * lists of countries are put together. The search runs against faked services and a faked region;
 * the language and country functions are called directly.
 */
import { plainClient } from '../../api/client';
import { answering, newStore } from '../../app/testKit';
import * as locale from '../../platform/locale';
import { findCountries, preferredCountries } from '../../resources/countries';
import { languageFor, locatePhone } from './usePhoneSurroundings';

const names = (list: { name: string }[]) => list.map(({ name }) => name);

const ip = '192.0.2.1';

// Each case gives the services' answers, what is found and how many reports are logged. A service
// that has no entry fails, while a web page counts as an empty address and ends the search before
// anything is reported.
it.each([
  ['by the address', { ip, ipgeo: { country_code2: 'NO' } }, { ip, country: 'NO' }, 0],
  ['by the phone if the address says nothing', { ip, ipgeo: {} }, { ip, country: 'FI' }, 1],
  ['by the phone if there is no address', {}, { country: 'FI' }, 1],
  ['not if the search fails', { ip }, { ip }, 1],
  ['not if a page answers', { ip: '<!DOCTYPE html>' }, {}, 0],
])('the country is found %s', async (_case, given, expected, reports) => {
  jest.spyOn(locale, 'regionCode').mockReturnValue('FI');
  const answers = Object.entries(given).map(([name, data]) => [`GET outside/${name}`, data]);
  const { logged } = answering(Object.fromEntries(answers));
  const get = jest.spyOn(plainClient, 'get');
  const found = {};
  await newStore().dispatch(locatePhone(part => Object.assign(found, part)));
  expect(found).toEqual(expected);
  // The session's cookie is not for these services.
  for (const [, options] of get.mock.calls) expect(options?.withCredentials).toBe(false);
  expect(logged.map(({ method }) => method)).toEqual(Array(reports).fill('checkCountry2'));
});

// The part before the underscore decides, in lower case, so "DE" without a region works too.
it.each([
  ['sv_SE', 'sv'],
  ['nb_NO', 'sv'],
  ['no_NO', 'no'],
  ['DE', 'de'],
  ['ja_JP', 'en'],
])('a phone set to %s starts the app in "%s"', (locale, language) => {
  expect(languageFor(locale)).toBe(language);
});

it('names the phone by its language and region, whatever else its settings say', () => {
  jest.spyOn(navigator, 'languages', 'get').mockReturnValue(['en-US-u-mu-celsius']);
  expect(locale.localeCode()).toBe('en_US');
});

// Sweden is one of the usual 28 and moves to the front without appearing twice. The United Kingdom
// is not, so it comes on top as number 29.
it('offers the detected country first, and few others', () => {
  const usual = names(preferredCountries());
  expect(usual).toHaveLength(28);
  expect(names(preferredCountries('SE'))).toEqual([
    'Sweden',
    ...usual.filter(name => name !== 'Sweden'),
  ]);
  expect(names(preferredCountries('GB'))).toEqual(['United Kingdom', ...usual]);
});

// Spaces around the text and its case make no difference, and continents without a match are left
// out. Blank text finds all seven groups.
it('finds countries by a part of their name, each under its continent', () => {
  const found = findCountries('  LAND ');
  expect(found.every(({ data }) => data.length > 0)).toBe(true);
  const europe = found.find(({ title }) => title === 'Europe');
  expect(names(europe?.data ?? [])).toEqual(
    expect.arrayContaining(['Finland', 'Iceland', 'Poland']),
  );
  expect(names(europe?.data ?? [])).not.toContain('Sweden');
  expect(findCountries('   ')).toHaveLength(7);
});
