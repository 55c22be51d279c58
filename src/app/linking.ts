/*
 * Sets which links open a screen by way of the navigation: on iOS `hunt/42` leads to `Links` with
 * the `id` "42".
 */
import type { LinkingOptions } from '@react-navigation/native';
import { buildSetting } from '../platform/buildSetting';
import { platformName } from '../platform/platformName';

/**
 * The filter drops the web address when the setting is empty.
 */
const prefixes = [
  buildSetting('WEB_ADDRESS'),
  'dadoduvuvive://',
  'stripe://',
  'public-hunt://',
].filter(Boolean);

/** Only iOS hands its links to the navigation. */
export const linking: LinkingOptions<ReactNavigation.RootParamList> | undefined =
  platformName() === 'ios'
    ? { prefixes, config: { screens: { Links: 'hunt/:id' } } as never }
    : undefined;
