/*
 * Exports the browser app to build/web with Expo, and skips that when the stamp there equals a
 * hash over the sources and the settings from the shell. The stamp is written only after a
 * successful export, so a failed build is tried again on the next call.
 */
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fingerprint } from './fingerprint.mjs';
import { forBrowser } from './run.mjs';

const OUTPUT = 'build/web';
const STAMP = join(OUTPUT, '.sources');
const sources = [
  'src',
  'assets',
  'public',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  '.env',
  'patches',
];

/** What the shell sets, which goes before `.env`. */
const settings = () =>
  readFileSync('.env.example', 'utf8')
    .match(/^\w+(?==)/gm)
    .map(name => `${name}=${process.env[name] ?? ''}`)
    .join('\n');

const isCurrent = stamp => existsSync(STAMP) && readFileSync(STAMP, 'utf8') === stamp;

/** Builds the browser app unless the last build was made from the same sources and settings. */
export const buildWeb = () => {
  const stamp = fingerprint(sources, settings());
  if (isCurrent(stamp)) return;
  console.log('Building the browser app …');
  // forBrowser is spread last, so a BUILD_FOR from the shell can't replace it.
  const { status, stdout, stderr } = spawnSync(
    process.execPath,
    ['node_modules/expo/bin/cli', 'export', '--platform', 'web', '--output-dir', OUTPUT],
    {
      env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1', ...forBrowser },
      encoding: 'utf8',
    },
  );
  if (status !== 0) throw new Error(`The browser app could not be built.\n${stdout}\n${stderr}`);
  writeFileSync(STAMP, stamp);
};

// Builds only when Node was started with this script; start.mjs imports the function and calls it
// itself.
if (process.argv[1]?.endsWith('buildWeb.mjs')) buildWeb();
