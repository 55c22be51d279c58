import { getThumbnailAsync } from 'expo-video-thumbnails';
import type { FilmStill } from './filmStill.types';

/** Some phones have no picture for a time beyond the film's end. */
const take = async (uri: string, time: number) => {
  const still = await getThumbnailAsync(uri, { time });
  if (!still.uri) throw new Error('The film has no picture there');
  return still;
};

export const filmStill: FilmStill = async (uri, time) => {
  const still = await take(uri, time).catch(() => take(uri, 0));
  return { ...still, type: 'image/jpeg' };
};
