/*
 * Runs photograph.ts as the one test file, on top of the usual configuration, with a phone-sized
 * screen at double pixel density.
 */
import { defineConfig } from '@playwright/test';
import usual from '../../playwright.config';
import { SCREEN } from './phone';

export default defineConfig(usual, {
  testDir: '.',
  testMatch: 'photograph.ts',
  outputDir: '../../build/guides',
  use: { viewport: SCREEN, deviceScaleFactor: 2 },
});
