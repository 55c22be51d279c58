import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize, relative, sep } from 'node:path';

/** Folders of `src/` from the ground up. Others are feature rooms, one floor below the app. */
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

const sourceOf = target =>
  ['.web.tsx', '.web.ts', '.tsx', '.ts', '/index.ts']
    .map(ending => target + ending)
    .find(file => sources.includes(file));

const imports = sources.flatMap(file =>
  [...readFileSync(file, 'utf8').matchAll(importOf)].map(([, fixed, later]) => {
    const target = normalize(join(dirname(file), fixed ?? later));
    return { file, target, source: sourceOf(target), isLater: !fixed };
  }),
);

const upward = imports
  .filter(({ file, target }) => target.startsWith('src') && floorOf(target) > floorOf(file))
  .map(({ file, target }) => `${file} reaches up to ${target}`);

/** The start, and the map that comes next: they must not grow with every screen. */
const first = ['src/app/index.ts', 'src/app/RootNavigator.tsx'];

/** Each file that is loaded along with `first`, and the file that imports it. */
const brought = new Map(first.map(file => [file]));
for (const [bringer] of brought)
  for (const { file, source, isLater } of imports)
    if (file === bringer && !isLater && source && !brought.has(source))
      brought.set(source, bringer);

const early = imports
  .filter(({ isLater, source }) => isLater && brought.get(source))
  .map(({ source }) => `${source} has code of its own, and yet ${brought.get(source)} brings it`);

const report = (rule, faults) => {
  if (!faults.length) return;
  console.error(`${rule}:\n${faults.join('\n')}`);
  process.exitCode = 1;
};

report('An import only ever points down', upward);
report('What opens later is loaded later', early);
if (!process.exitCode) console.log(`${sources.length} files, every import points down`);
