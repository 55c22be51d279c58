import type { Colour } from './ink';

export interface RoadLook {
  country: Colour;
  gravel: Colour;
  casing: Colour;
  track: Colour;
  building: Colour;
}

export interface AerialLook extends RoadLook {
  /** Brightness of the picture; 1 for a late summer's day. */
  exposure: number;
  contour?: Colour;
}

export interface MapLook extends RoadLook {
  forest: Colour;
  clearing: Colour;
  field: Colour;
  acre: Colour;
  fell: Colour;
  bog: Colour;
  hatch: Colour;
  water: Colour;
  shore: Colour;
  sunny: Colour;
  shady: Colour;
  shading: number;
  contour: Colour;
  contourStrength: number;
}

/** Light and calm, so that dogs and trails are the strongest colours on the screen. */
export const standardLook: MapLook = {
  forest: [214, 226, 201],
  clearing: [232, 236, 216],
  field: [244, 238, 211],
  acre: [226, 214, 176],
  fell: [233, 230, 219],
  bog: [221, 226, 215],
  hatch: [163, 190, 202],
  water: [178, 208, 223],
  shore: [124, 167, 190],
  sunny: [255, 255, 242],
  shady: [112, 128, 112],
  shading: 0.32,
  contour: [170, 138, 98],
  contourStrength: 0.55,
  country: [255, 250, 235],
  gravel: [255, 255, 255],
  casing: [152, 142, 126],
  track: [134, 120, 100],
  building: [120, 104, 94],
};

export const terrainLook: MapLook = { ...standardLook, shading: 0.75, contourStrength: 0.4 };

/** The colours of printed Swedish maps, except for the forest: white would be too bright. */
export const topographicLook: MapLook = {
  ...standardLook,
  forest: [232, 236, 184],
  clearing: [247, 246, 231],
  field: [250, 232, 176],
  acre: [222, 196, 132],
  fell: [246, 243, 232],
  bog: [224, 234, 224],
  hatch: [98, 160, 200],
  water: [172, 213, 236],
  shore: [62, 128, 178],
  shading: 0.16,
  contour: [176, 112, 58],
  contourStrength: 0.9,
  country: [246, 205, 150],
  gravel: [255, 246, 226],
  casing: [104, 88, 74],
  track: [78, 66, 56],
  building: [60, 52, 48],
};

/** Cool and clear: blue-green forest, red main roads, bright water. */
export const norwegianLook: MapLook = {
  ...topographicLook,
  forest: [196, 224, 205],
  clearing: [233, 243, 236],
  field: [252, 240, 196],
  bog: [206, 226, 232],
  water: [136, 202, 236],
  shore: [22, 112, 176],
  contour: [150, 124, 104],
  country: [226, 92, 80],
  gravel: [250, 232, 160],
};

/** White forest under dense brown contours, and ochre fields. */
export const finnishLook: MapLook = {
  ...topographicLook,
  forest: [253, 253, 250],
  clearing: [240, 236, 214],
  field: [250, 214, 122],
  acre: [226, 178, 82],
  bog: [214, 232, 244],
  hatch: [66, 140, 206],
  water: [150, 214, 242],
  contour: [196, 98, 40],
  country: [232, 120, 150],
  gravel: [255, 255, 255],
};

/** Strong hill shading on deep green, for wanderers of any country. */
export const openLook: MapLook = {
  ...topographicLook,
  forest: [168, 204, 140],
  clearing: [224, 230, 178],
  shading: 0.9,
  country: [240, 160, 70],
};

export const aerialRoads: AerialLook = {
  exposure: 1,
  country: [142, 138, 128],
  gravel: [158, 148, 128],
  casing: [70, 76, 56],
  track: [118, 110, 86],
  building: [122, 74, 60],
};

export const hybridRoads: AerialLook = {
  ...aerialRoads,
  country: [255, 208, 84],
  gravel: [244, 240, 228],
  casing: [52, 50, 42],
  track: [232, 224, 200],
};

/** Taken in spring, when the ground shows, with light contour lines. */
export const orthophotoRoads: AerialLook = {
  ...aerialRoads,
  exposure: 1.7,
  contour: [255, 246, 214],
};
