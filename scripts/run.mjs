import { spawn } from 'node:child_process';

/** Runs a program of the project's packages; gives its exit code and, unless shown live, its output. */
export const run = (program, args, { live = false, env = {}, cwd } = {}) =>
  new Promise(resolve => {
    const child = spawn(process.execPath, [program, ...args], {
      cwd,
      env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env },
      stdio: live ? 'inherit' : ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    child.stdout?.on('data', text => (output += text));
    child.stderr?.on('data', text => (output += text));
    child.on('close', code => resolve({ code: code ?? 1, output }));
    if (live)
      for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
  });

/** Keeps secrets out of the build's settings: whoever opens a page can read all of it. */
export const forBrowser = { BUILD_FOR: 'browser' };

export const programs = {
  biome: 'node_modules/@biomejs/biome/bin/biome',
  expo: 'node_modules/expo/bin/cli',
  jest: 'node_modules/jest/bin/jest.js',
  playwright: 'node_modules/@playwright/test/cli.js',
  tsc: 'node_modules/typescript/bin/tsc',
  tsx: 'node_modules/tsx/dist/cli.mjs',
};
