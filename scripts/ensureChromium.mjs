/*
 * Makes sure that the tests find a browser, trying in turn what the machine has, Debian's packages
 * and Playwright's download. When all of them fail, the process ends with an error.
 */
import { spawnSync } from 'node:child_process';
import { findChromium } from './findChromium.mjs';
import { programs } from './run.mjs';

const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
/**
 * A program that doesn't exist gives the status null, which counts as a failure and throws
 * nothing.
 */
const attempt = (program, args) => spawnSync(program, args, { stdio: 'ignore', env }).status === 0;

/**
 * Tried only as root; on Windows getuid is missing, and the comparison is false.
 */
const fromDebian = () =>
  process.getuid?.() === 0 &&
  attempt('apt-get', ['update']) &&
  (attempt('apt-get', ['install', '-y', 'chromium-headless-shell']) ||
    attempt('apt-get', ['install', '-y', 'chromium']));

/** Gets a browser for the tests when the machine has none. */
export const ensureChromium = () => {
  if (findChromium()) return;
  console.log('Getting a Chromium for the browser tests …');
  if (fromDebian() && findChromium()) return;
  if (attempt(process.execPath, [programs.playwright, 'install', 'chromium'])) return;
  console.error(
    'The browser tests need a Chromium. Install one, or name its program: CHROMIUM=/path/to/chromium npm test',
  );
  process.exit(1);
};
