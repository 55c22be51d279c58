import type { Downloads } from './downloads.types';

const readAll = async (reply: Response, onProgress?: (share: number) => void) => {
  const total = Number(reply.headers.get('content-length'));
  const chunks: Uint8Array<ArrayBuffer>[] = [];
  let size = 0;
  const reader = reply.body?.getReader();
  for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
    chunks.push(part.value);
    size += part.value.length;
    if (total) onProgress?.(size / total);
  }
  return new Blob(chunks, { type: reply.headers.get('content-type') ?? '' });
};

const follow = (link: Partial<HTMLAnchorElement>) =>
  Object.assign(document.createElement('a'), link).click();

/** A browser has one place for all that is saved. */
const save = async (uri: string, name: string) => {
  follow({ href: uri, download: name });
  return true;
};

export const downloads: Downloads = {
  fetch: async (url, _name, onProgress) => {
    const reply = await fetch(url);
    if (reply.status !== 200) throw new Error(`The download has ended with ${reply.status}`);
    return URL.createObjectURL(await readAll(reply, onProgress));
  },
  savePhoto: async (uri, name) => {
    await save(uri, name);
  },
  save,
  open: async uri => follow({ href: uri, target: '_blank' }),
};
