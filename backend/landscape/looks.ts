import type { Colour } from './ink';

export interface RoadLook {
  country: Colour;
  gravel: Colour;
  casing: Colour;
  track: Colour;
  building: Colour;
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

/** After the printed Nordic maps: white forest would be too bright, the rest is theirs. */
export const topographicLook: MapLook = {
  ...standardLook,
  forest: [222, 234, 204],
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

export const aerialRoads: RoadLook = {
  country: [142, 138, 128],
  gravel: [158, 148, 128],
  casing: [70, 76, 56],
  track: [118, 110, 86],
  building: [122, 74, 60],
};

export const hybridRoads: RoadLook = {
  ...aerialRoads,
  country: [250, 240, 210],
  gravel: [240, 236, 224],
  casing: [52, 50, 42],
  track: [232, 224, 200],
};
