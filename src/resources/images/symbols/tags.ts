/*
 * Draws symbols that are white unless the caller gives another `color`. `fill` and `line` are used
 * together where a solid shape needs thin parts, and the line lies on top because it is drawn
 * last. Within a `fill`, an outline inside another cuts a hole, so windows and doors need no
 * colour of their own.
 */
import { box, disc } from '../shapes';
import { symbol } from '../symbol';

/** The same signs as on the pins of the map. */
export const TagTowerFilter = symbol({
  fill: `M3.5 5.3 20.5 2.3v2.6L3.5 7.9z${box(6, 8, 12, 6.5, 0.6)}${box(8.5, 9.6, 3, 2.6)}${box(12.8, 9.6, 3, 2.6)}${box(4.5, 15.2, 15, 1.8, 0.4)}`,
  line: 'M7.6 17.5 6 22M16.4 17.5 18 22',
});
/**
 * The door ends at y 21.5, on the lower edge of the wall, and so is open at the ground. The
 * chimney keeps about 1 unit above the roof and must not reach into it: an overlap would turn into
 * a hole.
 */
export const TagCabinFilter = symbol({
  fill: `M12 2 23 12h-3.2v9.5H4.2V12H1L12 2zM16.5 2.5h3v5.3l-3-2.7z${box(9.8, 14, 4.4, 7.5)}`,
});
export const TagStandFilter = symbol({
  fill: 'M7 1.8c2.6 0 4 2.4 4 5.6 0 2.3-.6 4-1 5.8H4.8C4 11.4 3 9.6 3 7.2 3 4 4.4 1.8 7 1.8zM4.9 14.6h4.9c.1 2.6-.8 4.2-2.4 4.2s-2.5-1.6-2.5-4.2zM17 5c2.6 0 4 2.2 4 5.4 0 2.4-1 4.2-1.8 6H14c-.4-1.8-1-3.5-1-5.8C13 7.4 14.4 5 17 5zM14.2 17.8h4.9c0 2.6-.9 4.2-2.5 4.2s-2.5-1.6-2.4-4.2z',
});
export const TagGeneralFilter = symbol({
  fill: 'M6.5 2h11A1.5 1.5 0 0 1 19 3.5v18.7l-7-5.5-7 5.5V3.5A1.5 1.5 0 0 1 6.5 2z',
});
export const TagObservationFilter = symbol({
  fill: `M12 5c5 0 8.7 3.2 11 7-2.3 3.8-6 7-11 7S3.3 15.8 1 12c2.3-3.8 6-7 11-7z${disc(12, 12, 4.8)}${disc(12, 12, 2.8)}`,
});
/**
 * The four strokes cross the ring and stop 3.5 units from the centre, which leaves room for the
 * dot of radius 1.6.
 */
export const TagDownedAnimalFilter = symbol({
  line: `${disc(12, 12, 7.5)}M12 1.5v7M12 15.5v7M1.5 12h7M15.5 12h7`,
  fill: disc(12, 12, 1.6),
});
export const TagSearchFilter = symbol({ line: `${disc(10, 10, 7)}M15.3 15.3l6 6`, pen: 3 });
export const TagFeedingFilter = symbol({
  line: 'M2.5 9 12 2.8 21.5 9M6 9.5l2 7h8l2-7M12 17v5.5',
  fill: box(9.2, 10, 5.6, 5, 0.8),
  pen: 2.2,
});
export const TagCarrionFilter = symbol({
  line: `${disc(12, 12, 8.8)}M12 1v3.5M12 19.5V23M1 12h3.5M19.5 12H23`,
  fill: 'M8 6.5l2.2 1.8h3.6L16 6.5v4.2c0 1-.5 1.8-1.2 2.3 1 .8 1.4 2 1.2 3.7H8c-.2-1.7.2-2.9 1.2-3.7-.7-.5-1.2-1.3-1.2-2.3z',
  pen: 1.8,
});
/**
 * The two lower faces are kept 1.6 apart, since in one colour they would merge without the gap.
 */
export const TagSaltlickFilter = symbol({
  fill: 'M12 1.8l8.8 4.7L12 11.2 3.2 6.5zM2.5 8.2l8.7 4.7v9.5l-8.7-4.7zM21.5 8.2l-8.7 4.7v9.5l8.7-4.7z',
});
/**
 * The opening is part of the outline itself, entered from the lower edge, so it does not rest on
 * the even-odd rule.
 */
export const TagDenFilter = symbol({
  fill: 'M1.5 20.5c.5-5.5 2.5-8 4.6-9.7 1.4-4 4.2-6.8 7.4-6.3 2.8.4 4.4 2.8 5.2 5.6 2.4 1.8 3.7 5.2 3.8 10.4h-5.3V17c0-2.7-1.7-4.5-4-4.5s-4 1.8-4 4.5v3.5z',
});
export const TagRoadBlockFilter = symbol({
  fill: disc(12, 12, 10.5) + box(5.5, 9.8, 13, 4.4, 0.8),
});
export const TagTrailCamFilter = symbol({
  fill: `${box(1.5, 5.5, 14.5, 13, 3)}M17.2 10.5l5.3-3.8v10.6l-5.3-3.8z`,
});
export const TagFootBridgeFilter = symbol({
  fill: 'M1 7h22v11h-2.5c0-3-1.5-5-3.5-5s-2.5 2-2.5 5h-5c0-3-.5-5-2.5-5s-3.5 2-3.5 5H1z',
  line: 'M2.5 6.5V4M12 6.5V4M21.5 6.5V4M2 4.5h20',
  pen: 1.4,
});
export const TagTrapFilter = symbol({
  line: `${box(2.5, 4.5, 19, 15, 1.5)}M7 5v14M12 5v14M17 5v14`,
});
export const TagWadingSpotFilter = symbol({
  fill: 'M8 1.5h7.5v2.6H8zM8 5.4h7.5l-.4 5.2c1 2 5.9 1.9 6.2 5.5H7.2z',
  line: 'M2 20.5c1.7-2 3.3-2 5 0s3.3 2 5 0 3.3-2 5 0 3.3 2 5 0',
});
export const TagOtherFilter = symbol({
  fill: `M12 1.5a8 8 0 0 1 8 8c0 5.5-5.3 9.5-8 13-2.7-3.5-8-7.5-8-13a8 8 0 0 1 8-8z${disc(12, 9.5, 3)}`,
});
