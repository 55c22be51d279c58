import type { PhotoAsset } from './photoLibrary.types';

export type PhotoAnswer =
  | { assets: [PhotoAsset, ...PhotoAsset[]] }
  | { didCancel: true }
  | { errorCode: 'camera_unavailable' | 'others' };

/** From 0 to 1. */
type Options = { quality: number };

/** The system's own camera and picture picker. Neither rejects. */
export type Camera = {
  takePhoto: (options: Options) => Promise<PhotoAnswer>;
  pickPhoto: (options: Options) => Promise<PhotoAnswer>;
};
