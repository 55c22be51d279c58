/** Words at the end of a name behind which a secret stands; "pass" only by itself, unlike "compass". */
const secret =
  '(?:SESSIONID|PHPSESSID|password|(?<![a-z])pass|token|secret|api_?key|ephemeral_?key|setup_?intent|authorization|cookie)';

/** A code that was mailed to the user opens his account as a password does. */
const mailedCode = '[?&]code=|/reset-password/';

const inUrl = new RegExp(`(${secret}=|${mailedCode})[^&;\\s"\\\\]+`, 'gi');

// In JSON inside JSON each quote stands behind backslashes, as many for a value as for its name. They
// are only looked at from their first one on: a long row of them would otherwise take minutes.
const inJson = new RegExp(
  `((?<!\\\\)(\\\\*")[\\w-]*${secret}\\2\\s*:\\s*)(?:\\2(?:.*?(?<!\\\\))??(?:\\2|$)|[^,}\\]\\s"\\\\[{]+)`,
  'gis',
);

/** Takes the secrets out of a text before it is logged anywhere; JSON stays JSON. */
export const redact = (text: string) => text.replace(inUrl, '$1***').replace(inJson, '$1$2***$2');
