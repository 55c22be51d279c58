import type { Region } from './map.types';

/**
 * Phones give the region that encloses what a turned map shows. This is the one that it would show
 * with north up, so that the spans tell the zoom whatever the heading.
 */
export const uprightRegion = (
  region: Region,
  heading: number,
  { width, height }: { width: number; height: number },
): Region => {
  const angle = (heading * Math.PI) / 180;
  const along = Math.abs(Math.cos(angle));
  const across = Math.abs(Math.sin(angle));
  return {
    ...region,
    longitudeDelta: (region.longitudeDelta * width) / (width * along + height * across),
    latitudeDelta: (region.latitudeDelta * height) / (height * along + width * across),
  };
};
