import { randomUUID } from 'node:crypto';
import type { Model } from './model';

/** No drawings: an SVG could bring a script along. */
const endings: Record<string, string> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/webp': 'webp',
  'image/gif': 'gif',
  'image/heic': 'heic',
};

/** Stores an uploaded picture under a name of its own and gives that; nothing for other files. */
export const keepPicture = async (model: Model, folder: string, file: unknown) => {
  const ending = file instanceof Blob && endings[file.type];
  if (!ending) return;
  const name = `${randomUUID()}.${ending}`;
  const bytes = new Uint8Array(await file.arrayBuffer());
  model.media.set(folder + name, { type: file.type, bytes });
  return name;
};

export const dropFile = (model: Model, folder: string, name: unknown) =>
  model.media.delete(`${folder}${name}`);
