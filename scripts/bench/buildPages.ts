/*
 * Bundles a few small pages one after another and puts beside each script an HTML shell of the
 * same name, so that the folder can be served as a web root: `/list.html` loads `/list.js`.
 */
import { copyFileSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { programs, run } from '../run.mjs';

const OUTPUT = 'build/bench';
const sources = { empty: 'empty.tsx', list: 'bareList.tsx', map: 'bareMap.ts' };

const html = (script: string) => `<!doctype html>
<style>html, body, #root { height: 100%; margin: 0 } #root { display: flex }</style>
<div id="root"></div>
<script src="/${script}.js"></script>`;

/** Builds the pages that the app is compared with, with the app's own bundler; returns their folder. */
export const buildPages = async () => {
  mkdirSync(OUTPUT, { recursive: true });
  for (const [name, source] of Object.entries(sources)) {
    const { code, output } = await run(programs.expo, [
      'export:embed',
      ...['--platform', 'web', '--dev', 'false'],
      ...['--entry-file', `scripts/bench/pages/${source}`],
      ...['--bundle-output', join(OUTPUT, `${name}.js`)],
    ]);
    // Throwing here stops the whole build, with Expo's output as the message, before a page
    // without its script is written.
    if (code !== 0) throw new Error(output);
    writeFileSync(join(OUTPUT, `${name}.html`), html(name));
  }
  copyFileSync('node_modules/maplibre-gl/dist/maplibre-gl-worker.mjs', join(OUTPUT, 'worker.js'));
  return OUTPUT;
};
