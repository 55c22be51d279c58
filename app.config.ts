import type { ExpoConfig } from 'expo/config';
import { buildSettings } from './build-settings';

const roboto = (face: string) => `./node_modules/@expo-google-fonts/roboto/${face}.ttf`;

const config: ExpoConfig = {
  name: 'Tovisk',
  slug: 'toviskapp',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  scheme: ['dadoduvuvive', 'stripe', 'public-hunt'],
  ios: {
    bundleIdentifier: process.env.IOS_BUNDLE_ID || 'example.tovisk.app',
    supportsTablet: false,
    infoPlist: {
      UIBackgroundModes: ['location', 'fetch', 'remote-notification'],
      NSFaceIDUsageDescription: 'Tovisk signs you in with Face ID.',
    },
  },
  android: {
    package: process.env.ANDROID_PACKAGE || 'example.tovisk.app',
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#312b29' },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    [
      'expo-splash-screen',
      { image: './assets/splash.png', imageWidth: 200, backgroundColor: '#eb8f4c' },
    ],
    [
      'expo-font',
      {
        fonts: [
          roboto('300Light/Roboto_300Light'),
          roboto('400Regular/Roboto_400Regular'),
          roboto('400Regular_Italic/Roboto_400Regular_Italic'),
          roboto('500Medium/Roboto_500Medium'),
          roboto('700Bold/Roboto_700Bold'),
        ],
      },
    ],
  ],
  experiments: { reactCompiler: true },
  extra: buildSettings(process.env),
};

export default config;
