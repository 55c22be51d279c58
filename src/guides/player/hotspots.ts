import type { GuideKey } from '../records';

/** How many times as high as wide the frame of a guide's pictures is. */
export const SCREEN_PROPORTION = 2;

/** The place to press, in per cent of the frame; `offset` is its middle. */
export type Hotspot = {
  size: [height: number, width: number];
  offset: [top: number, left: number];
};

const wide = (height: number, width: number, top: number, left: number): Hotspot => ({
  size: [height, width],
  offset: [top, left],
});

const round = (height: number, top: number, left: number) =>
  wide(height, height * SCREEN_PROPORTION, top, left);

/** Each step of a guide; the pictures are taken to fit. */
export const hotspots: Record<GuideKey, Hotspot[]> = {
  newDevice: [
    round(6, 11.1, 13.2),
    wide(6, 55, 22, 34),
    wide(5, 77, 18, 50),
    wide(5, 77, 71.5, 50),
  ],
  newOmviraDevice: [
    round(6, 11.4, 12.75),
    wide(6, 55, 20.5, 31.8),
    wide(5, 79, 61.5, 49),
    round(4, 48.85, 87),
    wide(5, 75, 87.5, 49),
    wide(5, 75, 80.1, 49),
  ],
  dogProfile: [
    round(6, 11.1, 13.2),
    wide(6, 55, 22, 34),
    round(6, 24.8, 85),
    wide(5, 80, 45.5, 50),
    wide(5, 77, 93, 50),
  ],
  huntingGround: [
    round(6.5, 90.8, 50),
    wide(5, 40, 66.3, 49.5),
    round(6.5, 37.8, 57.4),
    wide(5, 77, 88.5, 50),
  ],
  subArea: [
    round(6.5, 89.88, 49.3),
    wide(5, 40, 66.3, 49.5),
    wide(5, 81, 25, 47),
    wide(2, 11, 48.59, 84.91),
    round(4, 32.6, 45.6),
    wide(5, 77, 90.6, 49.5),
  ],
  forbiddenArea: [
    round(6.5, 89.88, 49.3),
    wide(5, 40, 66.3, 49.5),
    wide(5, 81, 25, 47),
    wide(2, 11, 38.79, 84.91),
    round(4, 42.2, 49.5),
    wide(5, 77, 90.6, 49.5),
  ],
  huntingTower: [
    round(6.5, 90.8, 50),
    wide(5, 40, 60.3, 49.5),
    wide(5, 30, 92.9, 70),
    wide(5, 74, 72.2, 50),
  ],
  planHunt: [round(6.5, 94, 86), wide(5, 75, 18, 50), wide(5, 78, 88.7, 50), wide(12, 82, 62, 50)],
  profile: [
    round(6, 11.1, 13.2),
    wide(8, 60, 14, 35),
    // A step without anything to press, to be read and swiped away.
    wide(0, 0, 18, 50),
    wide(5, 75, 77.9, 49.8),
  ],
  changePassword: [
    round(6, 11.1, 13.2),
    wide(8, 60, 14, 35),
    wide(5, 80, 56.2, 50),
    wide(5, 72, 32.2, 50),
  ],
  licenses: [
    round(6, 11.1, 13.2),
    wide(8, 60, 14, 35),
    wide(5, 75, 19, 50),
    wide(5.5, 55, 57.7, 50),
  ],
  createTeam: [round(6.5, 94, 32), wide(5, 75, 18, 50), wide(5, 78, 88.5, 50)],
};
