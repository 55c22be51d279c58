import { readFile } from 'node:fs/promises';
import { type Call, openRoute, reply } from '../router';

/** The pictures that `backend/guides` has taken. A phone asks for them without its session. */
const picture = async ({ params: { guide, file } }: Call) => {
  if (!/^\w+$/.test(guide) || !/^\d\.png$/.test(file)) return reply('Not Found', 404);
  try {
    return {
      headers: { 'content-type': 'image/png', 'cache-control': 'no-cache' },
      body: await readFile(`backend/guides/pictures/${guide}/${file}`),
    };
  } catch {
    return reply('Not Found', 404);
  }
};

export const guides = [openRoute('GET', 'assets/guides/:guide/:file', picture)];
