import { configureStore } from '@reduxjs/toolkit';
import { apiClient, plainClient } from '../../api/client';
import { rootReducer } from '../../app/rootReducer';
import * as locale from '../../platform/locale';
import { findCountries, preferredCountries } from '../../resources/countries';
import { languageFor, locatePhone } from './usePhoneSurroundings';

const names = (list: { name: string }[]) => list.map(({ name }) => name);

describe('finding out where the phone is', () => {
  const logged: string[] = [];
  let answers: Record<string, unknown>;

  apiClient.defaults.adapter = async config => {
    logged.push(JSON.parse(config.data).method);
    return { config, data: 'OK', status: 200, statusText: '', headers: {} };
  };
  plainClient.defaults.adapter = async config => {
    const [, name] = String(config.url).match(/(\w+)$/) ?? [];
    const data = answers[String(name)];
    if (data === undefined) throw new Error('Network Error');
    expect(config.withCredentials).toBe(false);
    return { config, data, status: 200, statusText: '', headers: {} };
  };

  const ip = '192.0.2.1';
  it.each([
    ['by the address', { ip, ipgeo: { country_code2: 'NO' } }, { ip, country: 'NO' }, 0],
    ['by the phone if the address says nothing', { ip, ipgeo: {} }, { ip, country: 'FI' }, 1],
    ['by the phone if there is no address', {}, { country: 'FI' }, 1],
    ['not if the search fails', { ip }, { ip }, 1],
    ['not if a page answers', { ip: '<!DOCTYPE html>' }, {}, 0],
  ])('%s', async (_case, given, expected, reports) => {
    jest.spyOn(locale, 'regionCode').mockReturnValue('FI');
    answers = given;
    logged.length = 0;
    const found = {};
    const { dispatch } = configureStore({ reducer: rootReducer });
    // The last session's cookie is not for these services.
    plainClient.defaults.withCredentials = true;
    await dispatch(locatePhone(part => Object.assign(found, part)));
    expect(found).toEqual(expected);
    expect(logged).toEqual(Array(reports).fill('checkCountry2'));
  });
});

it.each([
  ['sv_SE', 'sv'],
  ['nb_NO', 'sv'],
  ['no_NO', 'no'],
  ['DE', 'de'],
  ['ja_JP', 'en'],
])('a phone set to %s starts the app in "%s"', (locale, language) => {
  expect(languageFor(locale)).toBe(language);
});

it('offers the detected country first, and few others', () => {
  const usual = names(preferredCountries());
  expect(usual).toHaveLength(28);
  expect(names(preferredCountries('SE'))).toEqual([
    'Sweden',
    ...usual.filter(name => name !== 'Sweden'),
  ]);
  expect(names(preferredCountries('GB'))).toEqual(['United Kingdom', ...usual]);
});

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
