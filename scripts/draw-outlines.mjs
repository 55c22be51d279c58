// Draws the outlines of the countries that have maps of their own. Run it after an update of the
// boundaries (the package world-atlas):
//   node scripts/draw-outlines.mjs
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { feature } from 'topojson-client';
import { presimplify, simplify, sphericalTriangleArea } from 'topojson-simplify';

const MOST_POINTS = 1150;
const EARTH_RADIUS_KM = 6371;

/** Countries by their ISO numbers. Åland is a part of Finland with a number of its own. */
const outlines = {
  TOPOGRAPHIC_SE_COORDINATES: ['752'],
  TOPOGRAPHIC_NO_COORDINATES: ['578'],
  TOPOGRAPHIC_FI_COORDINATES: ['246', '248'],
};

const boundaries = createRequire(import.meta.url).resolve('world-atlas/countries-10m.json');
const world = presimplify(JSON.parse(readFileSync(boundaries, 'utf8')), sphericalTriangleArea);

const polygonsOf = ({ type, coordinates }) => (type === 'Polygon' ? [coordinates] : coordinates);

/** Norway's islands in the Arctic and in the Antarctic are not on its map. */
const isOnMap = ([[, latitude]]) => latitude > 50 && latitude < 72;

/** Outlines of countries, without bends that are smaller than so many square kilometres. */
const ringsOf = (numbers, smallestBend) => {
  const coarse = simplify(world, smallestBend / EARTH_RADIUS_KM ** 2);
  return coarse.objects.countries.geometries
    .filter(({ id }) => numbers.includes(id))
    .flatMap(country => polygonsOf(feature(coarse, country).geometry))
    .map(([outside]) => outside.map(place => place.map(degrees => Number(degrees.toFixed(3)))))
    .filter(ring => isOnMap(ring) && ring.length > 4);
};

const draw = (numbers, smallestBend = 1) => {
  const rings = ringsOf(numbers, smallestBend);
  return rings.flat().length > MOST_POINTS ? draw(numbers, smallestBend + 1) : rings;
};

const lines = Object.entries(outlines).map(([name, numbers]) => {
  const rings = draw(numbers);
  console.log(`${name}: ${rings.length} rings, ${rings.flat().length} points`);
  return `"${name}": [\n${rings.map(ring => JSON.stringify(ring)).join(',\n')}\n]`;
});
writeFileSync(
  new URL('../src/map/nationalMaps/outlines.json', import.meta.url),
  `{\n${lines.join(',\n')}\n}\n`,
);
