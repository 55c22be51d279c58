import { type Call, openRoute, reply } from '../router';

/** Stored pictures and files; a thumbnail is the picture itself here. */
const read = ({ path, model }: Call) => {
  const name = decodeURIComponent(path.replace(/^media\//, '').replace('/thumbs/', '/'));
  const file = model.media.get(name);
  if (!file) return reply('Not Found', 404);
  return {
    headers: { 'content-type': file.type, 'cache-control': 'max-age=3600' },
    body: file.bytes,
  };
};

/** A link to a chat's file that is handed on begins with the backend's own address. */
export const media = [openRoute('GET', 'media/*', read), openRoute('GET', 'uploads/*', read)];
