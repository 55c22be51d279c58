/*
 * Reads build settings from the Expo config's extra values, and the app's address from the page.
 */
import Constants from 'expo-constants';
import type { BuildSettingReader } from './buildSetting.types';

export const buildSetting = (name =>
  Constants.expoConfig?.extra?.[name] ?? '') satisfies BuildSettingReader['buildSetting'];

export const ownAddress = (() =>
  `${window.location.origin}/`) satisfies BuildSettingReader['ownAddress'];
