const secret =
  '(?:J?SESSIONID|PHPSESSID|pass(?:word)?|old_?password|new_?password|token|secret|api_?key|client_?secret|authorization|cookie)';

const inUrl = new RegExp(`([?&;\\s]${secret}=)[^&;\\s"\\\\]+`, 'gi');
// JSON inside JSON carries its quotes behind backslashes.
const inJson = new RegExp(
  `(\\\\*"[\\w-]*${secret}\\\\*"\\s*:\\s*)(\\\\*"(?:(?!\\\\*").)*\\\\*"|[^,}\\]\\s]+)`,
  'gi',
);

/** Takes the secrets out of a text before it is logged anywhere. */
export const redact = (text: string) =>
  text.replace(inUrl, '$1***').replace(inJson, (_all, name) => `${name}***`);
