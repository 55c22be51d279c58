import list from './countries.json';

export type Country = { name: string; continent: string };

/** Every country by its two-letter code, in the order of the English names. */
export const countries: Record<string, Country> = list;

export const continents: Record<string, string> = {
  EU: 'Europe',
  NA: 'North America',
  SA: 'South America',
  AS: 'Asia',
  AF: 'Africa',
  OC: 'Oceania',
  AN: 'Antarctica',
};
