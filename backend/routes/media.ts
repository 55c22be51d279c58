import { type Call, openRoute, reply } from '../router';

/** Serves stored pictures and files; for a thumbnail the whole picture. */
const read = ({ path, model }: Call) => {
  const name = decodeURIComponent(path.replace(/^media\//, '').replace('/thumbs/', '/'));
  const file = model.media.get(name);
  if (!file) return reply('Not Found', 404);
  return {
    headers: { 'content-type': file.type, 'cache-control': 'max-age=3600' },
    body: file.bytes,
  };
};

/** Links to a chat's files that users pass on lead to `uploads/`, without `media/`. */
export const media = [openRoute('GET', 'media/*', read), openRoute('GET', 'uploads/*', read)];
