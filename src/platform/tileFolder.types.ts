export type TileEntry = { name: string; path: string; isFile: boolean };

export type TileFolder = {
  /** Where the map's overlays may keep their tiles, each in a folder of its own below this one. */
  path: string;
  exists: () => Promise<boolean>;
  /** What lies directly in this folder. */
  list: (path: string) => Promise<TileEntry[]>;
  /** A file's bytes as Base64 text. */
  read: (path: string) => Promise<string>;
  /** Deletes the folder with all that is in it. */
  remove: () => Promise<void>;
};
