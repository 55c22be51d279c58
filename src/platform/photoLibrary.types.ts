/** A picture as the camera, the photo library or the JPEG encoder delivers it. */
export type PhotoAsset = {
  uri: string;
  width?: number;
  height?: number;
  /** In bytes. */
  fileSize?: number;
  /** Upper or lower case: "heic", "JPG" … */
  extension?: string;
  /** MIME type. */
  type?: string;
  fileName?: string;
  name?: string;
  size?: number;
  /** On a copy that was made smaller: the address of the original. */
  oldUri?: string;
};

export type LibraryPhoto = { node: { image: PhotoAsset } };

export type PhotoLibrary = {
  /** The newest pictures, no films. */
  newest: (count: number) => Promise<LibraryPhoto[]>;
};
