import { openRoute, reply } from '../router';

/** Stored pictures and files; a thumbnail is the picture itself here. */
export const media = [
  openRoute('GET', 'media/*', ({ path, model }) => {
    const name = decodeURIComponent(path.replace(/^media\//, '').replace('/thumbs/', '/'));
    const file = model.media.get(name);
    if (!file) return reply('Not Found', 404);
    return {
      headers: { 'content-type': file.type, 'cache-control': 'max-age=3600' },
      body: file.bytes,
    };
  }),
];
