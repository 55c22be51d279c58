// Fails when another language strays from the English texts: a key that nobody asks for, one that is
// missing, a value lost. That the app asks for no text that English lacks is the compiler's business
// (`TextKey`).
import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const folder = fileURLToPath(new URL('../src/resources/translations/', import.meta.url));
const read = file => JSON.parse(readFileSync(folder + file, 'utf8'));

const kinds = ['chatTypes.korvalun', 'notification.types.active', 'notification.types.history'];
const guests = ['button.inviteParticipant', 'button.inviteSpectator'];
const grounds = ['huntingGround.delete.messageWithSubareas', 'meters', 'km'];
const danish = [
  ...kinds,
  ...grounds,
  ...['huntingGround.grounds', 'forbidden_area', 'sub_area', 'steps'],
];

/** Keys and groups that a language leaves out on purpose, so that the English text shows. */
const absent = {
  da: danish,
  de: [...kinds, ...guests, 'alarmSettings.notifications'],
  el: [
    ...kinds,
    ...grounds,
    ...['noSpecialCharset', 'noSpaceInPassword', 'email'].map(name => `registration.error.${name}`),
  ],
  es: [...danish, ...guests],
  fi: [...danish, 'groupChat.error.create'],
  fr: [
    ...kinds,
    ...guests,
    ...['deleteGroup', 'discard', 'leaveGroup', 'leaveTeam', 'stopSharing'].map(
      name => `button.${name}`,
    ),
    ...['alarmSettings.notifications', 'account.haveNotFingerPrint'],
  ],
  no: ['guides.step.huntingGround.2.description'],
  sv: ['account.error.noSpecialCharset'],
};

/** Texts in which the phone itself fills in a label, marked by single braces. */
const singleBraces = {
  'geolocation.background.message': '',
  'geolocation.background.positiveAction': '',
};

/** Where a language fills in other values than English does. */
const otherValues = {
  de: { 'hunt.public.code.joinInfo': '{{code}}' },
  el: { ...singleBraces, 'contacts.wrongEmailFormat': '{{name}}' },
  es: {
    ...singleBraces,
    'contacts.wrongEmailFormat': '{{name}}',
    'contacts.wrongPhoneFormat': '{{name}}',
  },
  fr: { 'manageHunters.noUser.message': '{{type}}' },
  pl: { 'registration.error.password.minLength': '' },
};

const isText = value => typeof value === 'string';
const isList = value => Array.isArray(value) && value.length > 0 && value.every(isText);
const isGroup = value => value !== null && typeof value === 'object' && !Array.isArray(value);
const placeholders = text => [...new Set(text.match(/{{\w+}}/g))].sort().join(' ');

const faults = [];

const compare = (code, group, english, path = '') => {
  for (const name of new Set([...Object.keys(english), ...Object.keys(group)])) {
    const key = path + name;
    const report = message => faults.push(`${code}.json: "${key}" ${message}`);
    const [value, original] = [group[name], english[name]];
    // No screen asks for the group "web".
    if (key === 'web') continue;
    const isAbsent = absent[code]?.includes(key);
    if (original === undefined) report('does not exist in English');
    else if (isAbsent) {
      if (value !== undefined) report('shows in English and has to be left out');
    } else if (isGroup(original) && isGroup(value ?? {}))
      compare(code, value ?? {}, original, `${key}.`);
    else if (value === undefined) report(`is missing: ${original}`);
    else if (isList(value) && isList(original)) {
      if (value.length !== original.length) report(`needs ${original.length} entries`);
    } else if (!isText(value) || !isText(original)) report('is of another kind than in English');
    else {
      const wanted = otherValues[code]?.[key] ?? placeholders(original);
      if (placeholders(value) !== wanted) report(`needs the placeholders "${wanted}"`);
    }
  }
};

const english = read('en.json');
const codes = readdirSync(folder)
  .filter(file => file.endsWith('.json'))
  .map(file => file.slice(0, -5));
// English is compared with itself, too: each of its entries has to be a text or a list of texts.
for (const code of codes) compare(code, read(`${code}.json`), english);

if (faults.length > 0) {
  console.error(faults.join('\n'));
  console.error(`${faults.length} fault${faults.length === 1 ? '' : 's'} in the texts`);
  process.exit(1);
}
console.log(`${codes.length} languages, each true to the English texts`);
