/*
 * Checks that stored JSON naming the old documents folder comes back with the present one, while
 * the camera's cache address beside it stays as it was.
 */
import { findKeptPhotos } from './keptPhotosFolder';

jest.mock('expo-file-system/legacy', () => ({ documentDirectory: 'file:///app/new/Documents/' }));

it('finds kept photos again after the app has moved, and touches no other address', () => {
  const photo = (uri: string, oldUri: string) => JSON.stringify({ images: [{ uri, oldUri }] });
  const camera = 'file:///app/old/Library/Caches/1.jpg';
  expect(findKeptPhotos(photo('file:///app/old/Documents/keptPhotos/1.jpg', camera))).toBe(
    photo('file:///app/new/Documents/keptPhotos/1.jpg', camera),
  );
});
