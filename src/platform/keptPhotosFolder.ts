import { documentDirectory } from 'expo-file-system/legacy';

export const keptPhotosFolder = `${documentDirectory}keptPhotos/`;

/**
 * An iPhone may move the app's files at an update. In what was stored before, as JSON, the addresses of
 * kept photos then lead to where these lie now.
 */
export const findKeptPhotos = (stored: string) =>
  stored.replace(/"file:[^"]*\/keptPhotos\//g, () => `"${keptPhotosFolder}`);
