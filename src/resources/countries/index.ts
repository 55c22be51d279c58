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

export type ListedCountry = { code: string; name: string };
export type Section = { title: string; data: ListedCountry[] };

const preferred =
  'AT BE BG HR CY CZ DK EE FI FR DE GR HU IE IT LV LT LU MT NL NO PL PT RO SK SI ES SE'.split(' ');

const all = Object.entries(countries).map(([code, country]) => ({ code, ...country }));

/** The few countries that most users live in, the detected country first. */
export const preferredCountries = (detected?: string): ListedCountry[] => {
  const first = all.filter(({ code }) => code === detected);
  return [...first, ...all.filter(({ code }) => code !== detected && preferred.includes(code))];
};

/** The matching countries by continent; continents without a match are left out. */
export const findCountries = (search: string): Section[] => {
  const term = search.trim().toLowerCase();
  const found = all.filter(({ name }) => name.toLowerCase().includes(term));
  const order = term ? found.map(({ continent }) => continent) : Object.keys(continents);
  return [...new Set(order)].map(code => ({
    title: continents[code],
    data: found.filter(({ continent }) => continent === code),
  }));
};
