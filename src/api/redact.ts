const secret =
  '(?:J?SESSIONID|PHPSESSID|pass(?:word)?|old_?password|new_?password|token|secret|api_?key|client_?secret|authorization|cookie)';

const inUrl = new RegExp(`([?&;\\s]${secret}=)[^&;\\s"\\\\]+`, 'gi');

// In JSON inside JSON each quote stands behind backslashes: a value ends at a quote with as many of
// them as its first one has.
const inJson = new RegExp(
  `(\\\\*"[\\w-]*${secret}\\\\*"\\s*:\\s*)(?:(\\\\*")(?:.*?(?<!\\\\))??\\2|[^,}\\]\\s"\\\\]+)`,
  'gis',
);

/** Takes the secrets out of a text before it is logged anywhere. */
export const redact = (text: string) => text.replace(inUrl, '$1***').replace(inJson, '$1***');
