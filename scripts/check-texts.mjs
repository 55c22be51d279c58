// Fails when another language strays from the English texts: a key that nobody asks for, a value
// lost. That the app asks for no text that English lacks is the compiler's business (`TextKey`).
import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const folder = fileURLToPath(new URL('../src/resources/translations/', import.meta.url));
const read = file => JSON.parse(readFileSync(folder + file, 'utf8'));

const isText = value => typeof value === 'string';
const isList = value => Array.isArray(value) && value.length > 0 && value.every(isText);
const isGroup = value => value !== null && typeof value === 'object' && !Array.isArray(value);
const placeholders = text => [...new Set(text.match(/{{\w+}}/g))].sort().join(' ');

const faults = [];

/** A language may lack texts, which then show in English, but has none that English lacks. */
function compare(group, english, file, path = []) {
  for (const [name, value] of Object.entries(group)) {
    const key = [...path, name];
    const original = Object.hasOwn(english, name) ? english[name] : undefined;
    const report = message => faults.push(`${file}: "${key.join('.')}" ${message}`);
    if (original === undefined) report('does not exist in English');
    else if (isGroup(value) && isGroup(original)) compare(value, original, file, key);
    else if (isList(value) && isList(original)) {
      if (value.length !== original.length) report(`needs ${original.length} entries`);
    } else if (!isText(value) || !isText(original)) report('is of another kind than in English');
    else if (placeholders(value) !== placeholders(original))
      report(`needs the placeholders of "${original}"`);
  }
}

const english = read('en.json');
const files = readdirSync(folder).filter(file => file.endsWith('.json'));
// English against itself: every leaf is a text or a list of texts.
for (const file of files) compare(read(file), english, file);

if (faults.length > 0) {
  console.error(faults.join('\n'));
  console.error(`${faults.length} fault${faults.length === 1 ? '' : 's'} in the texts`);
  process.exit(1);
}
console.log(`${files.length} languages, each true to the English texts`);
