import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { fingerprint } from './fingerprint.mjs';
import { install } from './install.mjs';
import { programs, run } from './run.mjs';

/** "android" or "ios": whose native project is made, unless it is there and still fits. */
const platform = process.argv[2];
const STAMP = `${platform}/.sources`;

/** The settings of `.env` and of the shell are part of the configuration. */
const readConfiguration = async () => {
  const { code, output } = await run(programs.expo, ['config', '--json', '--type', 'prebuild']);
  if (code === 0) return output;
  console.error(`The configuration can't be read.\n${output}`);
  process.exit(1);
};

install();
const sources = [
  'app.config.ts',
  'assets',
  'modules',
  'package-lock.json',
  'plugins',
  'src/notifications/pushChannels.json',
];
const configuration = await readConfiguration();
/** Lies wherever `.env` says, and is copied into the project. */
const [, googleServices = []] = configuration.match(/"googleServicesFile":"(.+?)"/) ?? [];
const wanted = fingerprint(sources.concat(googleServices), configuration);
const isCurrent = existsSync(STAMP) && readFileSync(STAMP, 'utf8') === wanted;

// Some plugins can only change a project that is new.
if (!isCurrent) {
  rmSync(platform, { recursive: true, force: true });
  const { code } = await run(programs.expo, ['prebuild', '--platform', platform], { live: true });
  if (code !== 0) process.exit(code);
  // Expo only prints that the iPhone's packages could not be installed.
  if (platform === 'ios' && process.platform === 'darwin' && !existsSync('ios/Pods/Manifest.lock'))
    process.exit(1);
  writeFileSync(STAMP, wanted);
}
