import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';

const STAMP = 'node_modules/.installed-lock';

/** Changes with the locked packages and with our patches for them. */
const fingerprint = () => {
  const hash = createHash('sha256').update(readFileSync('package-lock.json'));
  for (const name of readdirSync('patches').sort()) hash.update(readFileSync(`patches/${name}`));
  return hash.digest('hex');
};

/** Installs the locked packages when they are missing or others than these. */
export const install = () => {
  const wanted = fingerprint();
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === wanted) return;
  console.log('Installing packages …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) {
    console.error('The packages could not be installed: is there a network connection?');
    process.exit(1);
  }
  writeFileSync(STAMP, wanted);
};

if (process.argv[1]?.endsWith('install.mjs')) install();
