/*
 * Collects a request's bytes up to a limit and reads them as a form or as JSON, by content type. A
 * request's stream can be read only once, so use either `readBytes` or `readBody` on it.
 */
import type { IncomingMessage } from 'node:http';

const LARGEST_BODY = 64 * 1024 * 1024;

export const readBytes = async (request: IncomingMessage) => {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    // Checked before the chunk is kept; exactly 64 MiB still passes.
    if (size > LARGEST_BODY) throw new Error('The body is too large');
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
};

const readJson = (text: string) => {
  try {
    // The text "null" becomes an empty record, so handlers can read fields from it.
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
};

/** A request's body read as JSON and as a form; the one that doesn't apply is empty. */
export const readBody = async (
  request: IncomingMessage,
): Promise<{ body: Record<string, never>; form: FormData }> => {
  const type = request.headers['content-type'] ?? '';
  const bytes = await readBytes(request);
  if (/^(multipart\/form-data|application\/x-www-form-urlencoded)/.test(type)) {
    // The whole header is handed over, as it holds the boundary between the parts.
    const form = await new Response(new Uint8Array(bytes), {
      headers: { 'content-type': type },
    }).formData();
    return { body: {}, form: form as unknown as FormData };
  }
  return { body: bytes.length ? readJson(bytes.toString()) : {}, form: new FormData() };
};
