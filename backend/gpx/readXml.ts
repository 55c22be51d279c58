import { SaxesParser } from 'saxes';

export type XmlElement = {
  /** Without the prefix of its namespace. */
  name: string;
  namespace: string;
  attributes: Record<string, string>;
  children: XmlElement[];
  text: string;
};

const DEEPEST = 50;

const encodingOf = (bytes: Uint8Array) => {
  if (bytes[0] === 0xff && bytes[1] === 0xfe) return 'utf-16le';
  if (bytes[0] === 0xfe && bytes[1] === 0xff) return 'utf-16be';
  const head = new TextDecoder('latin1').decode(bytes.subarray(0, 200));
  const declared = /^[^>]*\sencoding=["']([\w-]+)["']/.exec(head)?.[1] ?? 'utf-8';
  // Some programs write UTF-8 but declare UTF-16, which their texts have in memory.
  return /^utf-?16/i.test(declared) ? 'utf-8' : declared;
};

const parse = (text: string) => {
  const document: XmlElement = { name: '', namespace: '', attributes: {}, children: [], text: '' };
  const open = [document];
  const addText = (more: string) => {
    open[open.length - 1].text += more;
  };
  // The parser throws at the first mistake, and at every entity that XML itself doesn't have.
  const parser = new SaxesParser({ xmlns: true });
  parser.on('opentag', ({ local, uri, attributes }) => {
    if (open.length > DEEPEST) throw new Error('Too deep');
    const values = Object.values(attributes).map(({ name, value }) => [name, value]);
    const element: XmlElement = {
      name: local,
      namespace: uri,
      attributes: Object.fromEntries(values),
      children: [],
      text: '',
    };
    open[open.length - 1].children.push(element);
    open.push(element);
  });
  parser.on('closetag', () => open.pop());
  parser.on('text', addText);
  parser.on('cdata', addText);
  parser.write(text).close();
  return document.children[0];
};

/** The outermost element; undefined when the bytes are no complete XML. */
export const readXml = (bytes: Uint8Array): XmlElement | undefined => {
  try {
    return parse(new TextDecoder(encodingOf(bytes), { fatal: true }).decode(bytes));
  } catch {
    return;
  }
};

/** The children of this name in the parent's own namespace. */
export const named = (parent: XmlElement, name: string) =>
  parent.children.filter(child => child.name === name && child.namespace === parent.namespace);

export const textOf = (parent: XmlElement, name: string) =>
  named(parent, name)[0]?.text.trim() ?? '';

/** The elements of other namespaces and in `extensions`, at any depth. */
export const additions = (element: XmlElement): XmlElement[] =>
  element.children
    .filter(({ name, namespace }) => name === 'extensions' || namespace !== element.namespace)
    .flatMap(function within(child): XmlElement[] {
      return [child, ...child.children.flatMap(within)];
    });
