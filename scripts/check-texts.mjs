// Fails when the app asks for a text that the English resource lacks: English is the fallback of
// every language, so a key missing there shows up on the screen as the bare key. Fails too when
// another language strays from the English texts: a key that nobody asks for, a value lost.
import { readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const folder = join(root, 'src/resources/translations');
const read = file => JSON.parse(readFileSync(join(folder, file), 'utf8'));
const texts = read('en.json');

const shownAsTheyStand = new Set([
  'retry', // button of the start screen's network alert
  'back', // button of the notice after a failed IMEI look-up
  'm', // unit behind a distance in metres, the same in every language
  'Scan the barcode on the device box', // toast for a QR code where a barcode is wanted
]);

const isText = value => typeof value === 'string';
const isList = value => Array.isArray(value) && value.length > 0 && value.every(isText);
const isGroup = value => value !== null && typeof value === 'object' && !Array.isArray(value);
const find = key =>
  key
    .split('.')
    .reduce((at, name) => (isGroup(at) && Object.hasOwn(at, name) ? at[name] : undefined), texts);

const faults = [];
let leaves = 0;
let asked = 0;

function checkTree(group, path) {
  for (const [name, value] of Object.entries(group)) {
    const key = [...path, name].join('.');
    if (isGroup(value)) checkTree(value, [...path, name]);
    else if (isText(value) || isList(value)) leaves++;
    else faults.push(`en.json: "${key}" is neither a text nor a list of texts`);
  }
}

const placeholders = text => [...new Set(text.match(/{{\w+}}/g))].sort().join(' ');

/** A language may lack texts, which then show in English, but has none that English lacks. */
function checkLanguage(file, group, path = []) {
  for (const [name, value] of Object.entries(group)) {
    const key = [...path, name].join('.');
    const english = find(key);
    const report = message => faults.push(`${file}: "${key}" ${message}`);
    if (english === undefined) report('does not exist in English');
    else if (isGroup(value) && isGroup(english)) checkLanguage(file, value, [...path, name]);
    else if (isList(value) && isList(english)) {
      if (value.length !== english.length) report(`needs ${english.length} entries`);
    } else if (!isText(value) || !isText(english)) report('is of another kind than in English');
    else if (placeholders(value) !== placeholders(english))
      report(`needs the placeholders of "${english}"`);
  }
}

/** `group.start${value}`: the group exists and one of its names begins with the fixed start. */
function familyExists(fixedPart) {
  const cut = fixedPart.lastIndexOf('.');
  const group = cut < 0 ? texts : find(fixedPart.slice(0, cut));
  return (
    isGroup(group) && Object.keys(group).some(name => name.startsWith(fixedPart.slice(cut + 1)))
  );
}

const call =
  /(?<![\w$])t\(\s*(?:'((?:[^'\\\n]|\\.)*)'|"((?:[^"\\\n]|\\.)*)"|`((?:[^`\\]|\\.)*)`)(?=\s*[,)])/g;
// Keys also travel through tables and properties (`titleKey="help.title"`) before they reach t().
const named =
  /\b(?:title|label|text|message|description|placeholder|hint|confirm|cancel)Key\s*[:=]\s*\{?\s*['"]([^'"\n]+)['"]/g;
// Menus and rows hold bare keys too, so a dotted string under an existing group counts as one.
const dotted = /(['"])([A-Za-z]\w*(?:\.\w+)+)\1/g;
const fileName = /\.(?:png|jpe?g|gif|svg|wav|mp[34]|m4a|json|html|css|js|tsx?|pdf|gpx)$/;

function checkFile(path) {
  const code = readFileSync(path, 'utf8');
  const reported = new Set();
  const report = (index, message) => {
    const line = code.slice(0, index).split('\n').length;
    const fault = `${relative(root, path)}:${line}: ${message}`;
    if (!reported.has(fault)) faults.push(fault);
    reported.add(fault);
  };
  const checkKey = (key, index) => {
    if (find(key) === undefined && !shownAsTheyStand.has(key))
      report(index, `no text for "${key}"`);
  };

  for (const match of code.matchAll(call)) {
    asked++;
    const [all, single, double, template] = match;
    const key = single ?? double ?? template;
    if (template?.includes('${')) {
      const fixedPart = template.slice(0, template.indexOf('${'));
      if (!familyExists(fixedPart)) report(match.index, `no texts begin with "${fixedPart}"`);
      continue;
    }
    checkKey(key, match.index);
    const found = find(key);
    const options = code.slice(match.index + all.length).split(';', 1)[0];
    if (found !== undefined && !isText(found) && !options.includes('returnObjects'))
      report(match.index, `"${key}" is a whole group or list: ask for it with returnObjects`);
  }
  for (const match of code.matchAll(named)) checkKey(match[1], match.index);
  for (const match of code.matchAll(dotted)) {
    const key = match[2];
    const group = find(key.slice(0, key.lastIndexOf('.')));
    if (isGroup(group) && !fileName.test(key)) checkKey(key, match.index);
  }
}

checkTree(texts, []);
const others = readdirSync(folder).filter(file => file.endsWith('.json') && file !== 'en.json');
for (const file of others) checkLanguage(file, read(file));
for (const entry of readdirSync(join(root, 'src'), { recursive: true, withFileTypes: true })) {
  if (entry.isFile() && /(?<!\.test|\.d)\.tsx?$/.test(entry.name))
    checkFile(join(entry.parentPath, entry.name));
}

if (faults.length > 0) {
  console.error(faults.join('\n'));
  console.error(`${faults.length} fault${faults.length === 1 ? '' : 's'} in the texts`);
  process.exit(1);
}
console.log(
  `${leaves} English texts, ${others.length} other language${others.length === 1 ? '' : 's'}, ${asked} look-ups in the code, none missing`,
);
