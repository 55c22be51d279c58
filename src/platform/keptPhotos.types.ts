import type { PhotoAsset } from './photoLibrary.types';

/** For photos that wait to be sent: the app may be closed meanwhile. */
export type KeptPhotos = {
  /** Gives the photo at an address that lasts. */
  keep: (photo: PhotoAsset) => Promise<PhotoAsset>;
  /** Deletes the copy that `keep` has made, if it has made one. */
  forget: (photo: PhotoAsset) => void;
  /** Deletes all kept photos but these. */
  forgetAll: (but: PhotoAsset[]) => void;
};
