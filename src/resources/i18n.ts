import { setPageLanguage } from '../platform/pageLanguage';
import { dayjs, requireLocale } from './dates';
import { INTERVALS } from './intervals';
import { isToCome, loadLanguage, type TranslationResource, translations } from './translations';
import { createSignal } from './utils/createSignal';

type English = typeof import('./translations/en.json');
type Leaf = string | string[];

/** The dotted paths at which `Group` holds something of the kind `Wanted`. */
type Paths<Group, Wanted, Start extends string = ''> = {
  [Name in keyof Group & string]:
    | (Group[Name] extends Wanted ? `${Start}${Name}` : never)
    | (Group[Name] extends Leaf ? never : Paths<Group[Name], Wanted, `${Start}${Name}.`>);
}[keyof Group & string];

type At<Group, Path extends string> = Path extends keyof Group
  ? Group[Path]
  : Path extends `${infer Name extends keyof Group & string}.${infer Rest}`
    ? At<Group[Name], Rest>
    : never;

/** The key of one text: what English does not hold does not compile. */
export type TextKey = Paths<English, string>;
/** The key of a list of texts or of a group. */
type WholeKey = Paths<English, object>;

type Node = Leaf | TranslationResource | undefined;
type Values = Record<string, unknown>;

const FALLBACK = 'en';
let language = FALLBACK;
/** Shows as soon as its texts are there. */
let wanted = FALLBACK;

const isGroup = (node: Node): node is TranslationResource =>
  typeof node === 'object' && !Array.isArray(node);

const find = (code: string, key: string): Node => {
  let node: Node = translations[code];
  for (const name of key.split('.')) {
    if (!isGroup(node) || !Object.hasOwn(node, name)) return;
    node = node[name];
  }
  return node;
};

/** What the active language lacks shows in English. */
const findLeaf = (key: string) =>
  [language, FALLBACK]
    .map(code => find(code, key))
    .find(node => !isGroup(node) && node !== undefined);

const fill = (text: string, values: Values) =>
  text.replace(/{{\s*(\w+)\s*}}/g, (placeholder, name) =>
    values[name] === undefined ? placeholder : String(values[name]),
  );

/** The backend sends keys of ours and ready texts alike: what is no key shows as it came. */
const fromBackend = (sent: string, values: Values = {}) => {
  const found = findLeaf(sent);
  return typeof found === 'string' ? fill(found, values) : sent;
};

const t = (key: TextKey, values?: Values) => fromBackend(key, values);

const whole = (key: string): unknown => {
  const english = find(FALLBACK, key);
  if (!isGroup(english)) return findLeaf(key);
  return Object.fromEntries(Object.keys(english).map(name => [name, whole(`${key}.${name}`)]));
};

/** A list of texts, or a group with all that is in it. */
const texts = <Key extends WholeKey>(key: Key) => whole(key) as At<English, Key>;

/** A new function each time, so that what was drawn with the old texts counts as changed. */
const makeLookup = () => ({
  t: ((key, values) => t(key, values)) as typeof t,
  texts: (key => texts(key)) as typeof texts,
  fromBackend: ((sent, values) => fromBackend(sent, values)) as typeof fromBackend,
  language,
});

const lookup = createSignal(makeLookup());

/** A language that the app lacks shows as English: its code, such as "en_US", may be no valid locale. */
const show = (code: string) => {
  language = Object.hasOwn(translations, code) ? code : FALLBACK;
  const locale = requireLocale(language);
  dayjs.locale(locale);
  const words = { ...texts('browser'), camera: t('camera'), close: t('button.close') };
  setPageLanguage(locale, words);
  lookup.set(makeLookup());
};

show(FALLBACK);

let retry: ReturnType<typeof setTimeout> | undefined;
/** Settles when the texts of the language are there, or could not be had for now. */
let arrival = Promise.resolve();

/** The former language shows until the texts have come, and for as long as there is no way to get them. */
const fetchTexts = async (code: string) => {
  try {
    if (isToCome(code)) await loadLanguage(code);
    if (code === wanted) show(code);
  } catch {
    clearTimeout(retry);
    if (code === wanted) retry = setTimeout(fetchTexts, INTERVALS.long, code);
  }
};

export const i18n = {
  t,
  texts,
  fromBackend,
  get language() {
    return language;
  },
  /** Greek capitals have no accents. */
  toCapitals: (text: string) => text.toLocaleUpperCase(language),
  /**
   * The result settles when the texts are loaded. Whoever hands texts to the phone, such as a
   * channel's name, has to wait for it.
   */
  changeLanguage(code: string) {
    if (code === wanted) return arrival;
    clearTimeout(retry);
    wanted = code;
    arrival = fetchTexts(code);
    return arrival;
  },
};

/** The lookup for screens: they are drawn anew whenever the texts change. */
export const useTranslation = lookup.useValue;
