/** A picture as the camera, the photo library or the JPEG encoder delivers it. */
export type PhotoAsset = {
  uri: string;
  width?: number;
  height?: number;
  /** In bytes. */
  fileSize?: number;
  /** In any case: "heic", "JPG" … */
  extension?: string;
  /** MIME type. */
  type?: string;
  fileName?: string;
  name?: string;
  size?: number;
  /** Of a copy that was made smaller: the picture that it was made from. */
  oldUri?: string;
};

export type LibraryPhoto = { node: { image: PhotoAsset } };

export type PhotoLibrary = {
  /** The newest pictures, no films. */
  newest: (count: number) => Promise<LibraryPhoto[]>;
};
