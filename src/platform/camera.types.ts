import type { PhotoAsset } from './photoLibrary.types';

export type PhotoAnswer =
  | { assets: [PhotoAsset, ...PhotoAsset[]] }
  | { didCancel: true }
  | { errorCode: 'camera_unavailable' | 'others' };

/** From 0 to 1. */
type Options = { quality: number };

/** The system's own camera and picture picker. None of them rejects. */
export type Camera = {
  /** `asker` is the screen that wants the photo. */
  takePhoto: (options: Options & { asker: string }) => Promise<PhotoAnswer>;
  /** What the asker's last photo became when the system ended the app behind the camera. */
  lostPhoto: (asker: string) => Promise<PhotoAsset | undefined>;
  pickPhoto: (options: Options) => Promise<PhotoAnswer>;
};
