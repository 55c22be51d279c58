import { type Hotspot, SCREEN_PROPORTION } from './hotspots';

export type Size = { height: number; width: number };

/** Points that the texts above and below the frame need. */
const REST = 310;

/** The frame's size on a screen of this height, without the phone's bars. */
export const frameOf = (height: number): Size => ({
  height: height - REST,
  width: (height - REST) / SCREEN_PROPORTION,
});

/** Where a hotspot lies in the frame, in points; nothing where there is nothing to press. */
export const placeIn = (frame: Size, { size, offset }: Hotspot) => {
  const [height, width] = [frame.height * size[0], frame.width * size[1]].map(part => part / 100);
  const [top, left] = [frame.height * offset[0], frame.width * offset[1]].map(part => part / 100);
  return height > 0 && width > 0 ? { size: { height, width }, position: { top, left } } : undefined;
};
