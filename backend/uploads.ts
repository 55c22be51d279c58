import { randomUUID } from 'node:crypto';
import type { Model } from './model';

/**
 * Picture types that are taken, with their file endings. SVG is not: it could bring a script along.
 */
const pictures: Record<string, string> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/webp': 'webp',
  'image/gif': 'gif',
  'image/heic': 'heic',
};

/** Further file types that a chat takes. */
const others: Record<string, string> = {
  'application/pdf': 'pdf',
  'video/mp4': 'mp4',
  'video/quicktime': 'mov',
  'video/webm': 'webm',
  'audio/mpeg': 'mp3',
  'audio/mp4': 'm4a',
  'audio/wav': 'wav',
  'audio/ogg': 'ogg',
};

const keep = async (
  model: Model,
  folder: string,
  file: unknown,
  endings: Record<string, string>,
) => {
  const ending = file instanceof Blob && endings[file.type];
  if (!ending) return;
  const name = `${randomUUID()}.${ending}`;
  const bytes = new Uint8Array(await file.arrayBuffer());
  model.media.set(folder + name, { type: file.type, bytes });
  return name;
};

/** Stores an uploaded picture under a new name and returns that; undefined for other files. */
export const keepPicture = (model: Model, folder: string, file: unknown) =>
  keep(model, folder, file, pictures);

/** Like `keepPicture`, but also for films, sounds and documents. */
export const keepFile = (model: Model, folder: string, file: unknown) =>
  keep(model, folder, file, { ...pictures, ...others });

export const dropFile = (model: Model, folder: string, name: unknown) =>
  model.media.delete(`${folder}${name}`);
