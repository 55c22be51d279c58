import type { TileOverlayProps } from './map.types';

/** The template of an overlay with what lets this user have its tiles. */
export const tileAddress = ({ urlTemplate, token, userId }: TileOverlayProps) =>
  Object.entries({ token, userId })
    .filter(([, value]) => value)
    .reduce(
      (url, [name, value]) => `${url}&${name}=${encodeURIComponent(`${value}`)}`,
      urlTemplate,
    );
