import { useSyncExternalStore } from 'react';
import { INTERVALS } from './intervals';
import { loadLanguage, type TranslationResource, translations } from './translations';

type Options = { returnObjects?: boolean; [placeholder: string]: unknown };
type Node = string | string[] | TranslationResource | undefined;

const FALLBACK = 'en';
let language = FALLBACK;
const listeners = new Set<() => void>();

const find = (code: string, key: string): Node => {
  let node: Node = translations[code];
  for (const name of key.split('.')) {
    if (typeof node !== 'object' || Array.isArray(node) || !Object.hasOwn(node, name)) return;
    node = node[name];
  }
  return node;
};

const fill = (text: string, values: Options) =>
  text.replace(/{{\s*(\w+)\s*}}/g, (placeholder, name) =>
    values[name] === undefined ? placeholder : String(values[name]),
  );

function t(key: string, options?: Options & { returnObjects?: false }): string;
function t<T>(key: string, options: Options & { returnObjects: true }): T;
function t(key: string, options: Options = {}): unknown {
  const fits = (node: Node) =>
    options.returnObjects ? node !== undefined : typeof node === 'string';
  const found = [language, FALLBACK].map(code => find(code, key)).find(fits);
  // Keys also come from the backend: whatever is no text of ours shows as it came.
  if (found === undefined) return key;
  return typeof found === 'string' ? fill(found, options) : found;
}

/** A new function each time, so that what was drawn with the old texts counts as changed. */
const makeLookup = () => ({
  t: ((key: string, options?: Options) => t(key, options as never)) as typeof t,
  language,
});

let lookup = makeLookup();

const drawAnew = () => {
  lookup = makeLookup();
  for (const listener of listeners) listener();
};

let retry: ReturnType<typeof setTimeout> | undefined;

/** English shows until the texts have come, and for as long as there is no way to get them. */
const fetchTexts = async (code: string) => {
  try {
    if ((await loadLanguage(code)) && code === language) drawAnew();
  } catch {
    clearTimeout(retry);
    if (code === language) retry = setTimeout(fetchTexts, INTERVALS.long, code);
  }
};

export const i18n = {
  t,
  get language() {
    return language;
  },
  changeLanguage(code: string) {
    if (code === language) return;
    clearTimeout(retry);
    language = code;
    drawAnew();
    fetchTexts(code);
  },
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** The lookup for screens: they are drawn anew whenever the texts change. */
export const useTranslation = () => useSyncExternalStore(subscribe, () => lookup);
