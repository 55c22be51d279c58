export type TileFolder = {
  /** Where the map's overlays may keep their tiles, each in a folder of its own below this one. */
  path: string;
  exists: () => Promise<boolean>;
  /** With all that is in it. */
  remove: () => Promise<void>;
};
