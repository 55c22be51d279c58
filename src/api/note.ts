import { redact } from './redact';

const asText = (value: unknown) => {
  if (value instanceof Error) return `${value.name}: ${value.message}`;
  return typeof value === 'string' ? value : (JSON.stringify(value) ?? String(value));
};

/** The one way to the console: for a developer's eyes, never with a secret in it. */
export const note = (what: string, detail?: unknown) => {
  // biome-ignore lint/suspicious/noConsole: everything else goes through here
  console.info(redact(detail === undefined ? what : `${what}: ${asText(detail)}`));
};
