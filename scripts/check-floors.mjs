import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize, relative, sep } from 'node:path';

/** From the ground up; folders that are not named here are feature rooms, one floor below the app. */
const floors = ['platform', 'resources', 'api', 'store', 'components'];
const ROOMS = floors.length;

const floorOf = file => {
  const [folder] = relative('src', file).split(sep);
  if (folder === 'app') return ROOMS + 1;
  const floor = floors.indexOf(folder);
  return floor < 0 ? ROOMS : floor;
};

// Types are gone when the app runs, so they may point anywhere.
const importOf =
  /^(?:import|export)\s+(?!type\b)[^'"]*?from\s+'(\.[^']+)'|\bimport\('(\.[^']+)'\)/gm;

const sources = readdirSync('src', { recursive: true })
  .map(name => join('src', name))
  .filter(name => /\.tsx?$/.test(name) && !/\.test\.tsx?$/.test(name));

const faults = sources.flatMap(file =>
  [...readFileSync(file, 'utf8').matchAll(importOf)]
    .map(([, fixed, later]) => normalize(join(dirname(file), fixed ?? later)))
    .filter(target => target.startsWith('src') && floorOf(target) > floorOf(file))
    .map(target => `${file} reaches up to ${target}`),
);

if (faults.length) {
  console.error(`An import only ever points down:\n${faults.join('\n')}`);
  process.exit(1);
}
console.log(`${sources.length} files, every import points down`);
