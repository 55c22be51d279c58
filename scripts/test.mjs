/*
 * Runs the project's checks side by side and ends with the sum of their counts. Each check starts
 * as soon as it is called and adds its counts to the shared results when it is done, so report may
 * only run after all of them.
 */
import { ensureChromium } from './ensureChromium.mjs';
import { findChromium } from './findChromium.mjs';
import { install } from './install.mjs';
import { report } from './report.mjs';
import { programs, run } from './run.mjs';

install();

const results = [];

/** Runs one check; its output shows only when it fails. */
const check = async (name, work) => {
  const started = Date.now();
  // Work that gives no counts of its own, such as a compiler run, counts as one check passed or
  // failed.
  const {
    code,
    output = '',
    passed = code === 0 ? 1 : 0,
    failed = code === 0 ? 0 : 1,
  } = await work();
  const isGood = code === 0;
  // A run that breaks off before it counts anything still adds one failure, since report takes the
  // exit code from the number of failures.
  results.push({ passed, failed: isGood ? failed : Math.max(failed, 1) });
  const seconds = Math.round((Date.now() - started) / 1000);
  console.log(`${isGood ? '✓' : '✗'} ${name} (${passed} passed, ${seconds} s)`);
  if (!isGood) console.log(output);
  return isGood;
};

/**
 * From "Tests: 2 failed, 40 passed, 42 total" it reads 40 for "passed", and 0 for a word that is
 * missing.
 */
const count = (output, word) => Number(new RegExp(`(\\d+) ${word}`).exec(output)?.[1] ?? 0);

const unitTests = async () => {
  const { code, output } = await run(programs.jest, ['--ci', '--silent']);
  // Jest's line "Test Suites:" has the same words, so only the line of the single tests is read.
  const line = /^Tests:.*$/m.exec(output)?.[0] ?? '';
  return { code, output, passed: count(line, 'passed'), failed: count(line, 'failed') };
};

const browserTests = async () => {
  ensureChromium();
  const { code, output } = await run(programs.playwright, ['test', ...process.argv.slice(2)], {
    env: { CHROMIUM: findChromium() ?? '' },
  });
  return { code, output, passed: count(output, 'passed'), failed: count(output, 'failed') };
};

const types = [
  check('Types for the phone', () => run(programs.tsc, ['-p', 'tsconfig.json'])),
  check('Types for the browser', () => run(programs.tsc, ['-p', 'tsconfig.web.json'])),
];
const checks = [
  ...types,
  check('Format and lint', () => run(programs.biome, ['ci', '--error-on-warnings'])),
  check('Floors', () => run('scripts/check-floors.mjs', [])),
  check('Texts', () => run('scripts/check-texts.mjs', [])),
  check('Unit tests', unitTests),
  check('Browser app', () => run('scripts/buildWeb.mjs', [])).then(async isBuilt => {
    // Browser tests wait for the compilers, beside which a browser hardly moves.
    await Promise.all(types);
    // After a failed build the browser tests are left out; the build has already been counted as
    // failed.
    return isBuilt && check('Browser tests', browserTests);
  }),
];
await Promise.all(checks);

report('test', results);
