/*
 * Checks that the app can be bundled for Android and iOS and that both native projects can be
 * generated. Once the packages are installed, the three steps run side by side, each as a process
 * that yields an exit code and its output. The codes become counts of passed and failed, from
 * which report makes the result file and the exit code.
 */
import { cpSync, existsSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { install } from './install.mjs';
import { report } from './report.mjs';
import { programs, run } from './run.mjs';

install();

/** Both native projects, generated beside the work tree so that nothing of them stays. */
const nativeProjects = async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tovisk-native-'));
  for (const name of [
    'src',
    'assets',
    'plugins',
    'modules',
    'app.config.ts',
    'package.json',
    'babel.config.js',
    '.env',
  ])
    if (existsSync(name)) cpSync(name, join(folder, name), { recursive: true });
  // A link spares copying all packages, and removing the folder later takes away the link, not the
  // packages behind it.
  symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));
  const expo = resolve(programs.expo);
  const result = await run(expo, ['prebuild', '--no-install', '--platform', 'all'], {
    cwd: folder,
    env: { CI: '1' },
  });
  rmSync(folder, { recursive: true, force: true });
  return result;
};

const phoneBundle = platform =>
  run(programs.expo, ['export', '--platform', platform, '--output-dir', `build/${platform}`], {
    env: { CI: '1' },
  });

const steps = {
  'Android bundle': () => phoneBundle('android'),
  'iOS bundle': () => phoneBundle('ios'),
  'Native projects': nativeProjects,
};

const results = await Promise.all(
  Object.entries(steps).map(async ([name, step]) => {
    const { code, output } = await step();
    console.log(`${code === 0 ? '✓' : '✗'} ${name}`);
    if (code !== 0) console.log(output);
    return code === 0 ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 };
  }),
);
report('bundle', results);
