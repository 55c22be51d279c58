import type { Downloads } from './downloads.types';

/**
 * What a browser only shows. A page or a drawing can hold a script, which would run as a part of this app,
 * in its user's name: such a file is saved in place of being opened.
 */
const isHarmless = (type: string) =>
  /^(application\/pdf|audio\/|video\/|image\/(?!svg))/i.test(type);

const typeOf = ({ headers }: Response) => {
  const type = headers.get('content-type') ?? '';
  return isHarmless(type) ? type : 'application/octet-stream';
};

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
  return new Blob(chunks, { type: typeOf(reply) });
};

const follow = (link: Partial<HTMLAnchorElement>) =>
  Object.assign(document.createElement('a'), link).click();

/** A browser has one place for all that is saved. */
const save = async (uri: string, name: string) => {
  follow({ href: uri, download: name });
  return true;
};

const fetched: string[] = [];

export const downloads: Downloads = {
  fetch: async (url, _name, onProgress) => {
    const reply = await fetch(url);
    if (reply.status !== 200) throw new Error(`The download has ended with ${reply.status}`);
    const address = URL.createObjectURL(await readAll(reply, onProgress));
    fetched.push(address);
    return address;
  },
  savePhoto: async (uri, name) => {
    await save(uri, name);
  },
  save,
  open: async uri => follow({ href: uri, target: '_blank' }),
  forgetAll: () => {
    for (const address of fetched.splice(0)) URL.revokeObjectURL(address);
  },
};
