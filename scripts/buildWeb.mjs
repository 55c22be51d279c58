import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const OUTPUT = 'build/web';
const STAMP = join(OUTPUT, '.sources');
const sources = ['src', 'assets', 'public', 'app.config.ts', 'package-lock.json', '.env'];

const filesIn = path => {
  if (!existsSync(path)) return [];
  const entries = readdirSync(path, { withFileTypes: true, recursive: true });
  return entries.filter(entry => entry.isFile()).map(entry => join(entry.parentPath, entry.name));
};

const isFolder = path => existsSync(path) && !/\.\w+$/.test(path);

const fingerprint = () => {
  const hash = createHash('sha256');
  for (const source of sources) {
    const files = isFolder(source) ? filesIn(source).sort() : [source].filter(existsSync);
    for (const file of files) hash.update(file).update(readFileSync(file));
  }
  return hash.digest('hex');
};

const isCurrent = stamp => existsSync(STAMP) && readFileSync(STAMP, 'utf8') === stamp;

/** Builds the browser app unless the last build was made from the same sources. */
export const buildWeb = () => {
  const stamp = fingerprint();
  if (isCurrent(stamp)) return;
  console.log('Building the browser app …');
  const { status, stdout, stderr } = spawnSync(
    process.execPath,
    ['node_modules/expo/bin/cli', 'export', '--platform', 'web', '--output-dir', OUTPUT],
    {
      env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
      encoding: 'utf8',
    },
  );
  if (status !== 0) throw new Error(`The browser app could not be built.\n${stdout}\n${stderr}`);
  writeFileSync(STAMP, stamp);
};

if (process.argv[1]?.endsWith('buildWeb.mjs')) buildWeb();
