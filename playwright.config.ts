import { join } from 'node:path';
import { defineConfig } from '@playwright/test';
import { findChromium } from './scripts/findChromium.mjs';

/** Each test brings its own backend, so any number of them can run side by side. */
export default defineConfig({
  testDir: 'e2e',
  globalSetup: join(__dirname, 'e2e/buildFirst.ts'),
  outputDir: 'build/e2e',
  fullyParallel: true,
  workers: process.env.E2E_WORKERS ? Number(process.env.E2E_WORKERS) : '50%',
  timeout: 240000,
  expect: { timeout: 60000 },
  reporter: [['list']],
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'en-GB',
    contextOptions: { reducedMotion: 'reduce' },
    timezoneId: 'Europe/Stockholm',
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: findChromium() },
  },
});
