import type { ExpoConfig } from 'expo/config';

/** Every value that a build can set, by who needs it. What each means stands in `.env.example`. */
const forAll = [
  'APPLE_URL',
  'GOOGLE_URL',
  'CIQ_APP_ID',
  'DEMO_ACCOUNT',
  'DEBUG_ACCOUNTS',
  'PRIVACY_URL',
  'BROWSER_POSITION',
  'SUPPORT_EMAIL',
  'FINANCE_EMAIL',
  'HIDDEN_PLAN_ACCOUNTS',
  'STORE_PLAN_IMEIS',
  'STORE_PLAN_PRODUCTS',
  'PLACEHOLDER_IMEI',
  'PLAN_PHOTO',
  'APPLE_PAY_MERCHANT',
  'GOOGLE_SUBSCRIPTIONS_URL',
  'APPLE_SUBSCRIPTIONS_URL',
  'LICENCE_URL',
  'WATCH_URL_SCHEME',
] as const;

const forPhones = [
  'BASE_URL',
  'NODEJS_URL',
  'NODEJS_API_URL',
  'SUBSCRIPTION_BASE_URL',
  'HARDWARE_URL',
  'AWS_S3',
  'METRIA_URL',
  'SOCKET_SCHEME',
  'WEB_ADDRESS',
  'PUBLIC_IP_URL',
  'GEO_LOCATION_URL',
  'EMAIL_CHECK_URL',
  'ISSUE_TRACKER_URL',
  'ISSUE_TRACKER_OWNER',
  'ISSUE_TRACKER_REPO',
  'ISSUE_TRACKER_TOKEN',
  'CRASH_SERVICE_DSN',
] as const;

/** A page sends these names, and the server that it came from puts the keys in their place. */
export const serviceKeys = [
  'METRIA_KEY',
  'GEO_LOCATION_KEY',
  'GEO_LOCATION_KEY2',
  'GEO_LOCATION_KEY3',
  'GEO_LOCATION_KEY4',
  'ZEROBOUNCE_KEY',
] as const;

export type SettingName =
  (typeof forAll)[number] | (typeof forPhones)[number] | (typeof serviceKeys)[number];

/** Whoever opens the app in a browser can read all that its build holds. */
const isForBrowser = process.env.BUILD_FOR === 'browser';

type Values = Partial<Record<SettingName, string>>;

/** Pages that are the same for every app. */
const usual: Values = {
  GOOGLE_SUBSCRIPTIONS_URL: 'https://play.google.com/store/account/subscriptions',
  APPLE_SUBSCRIPTIONS_URL: 'https://apps.apple.com/account/subscriptions',
  LICENCE_URL: 'https://www.apple.com/legal/internet-services/itunes/dev/stdeula/',
};

/** What fits the backend of the demo, which a build without one of its own uses. */
const demo: Values = {
  SUPPORT_EMAIL: 'support@example.com',
  FINANCE_EMAIL: 'finance@example.com',
  STORE_PLAN_IMEIS: '860000000000114',
  STORE_PLAN_PRODUCTS: 'plan_year_1,plan_year_2,plan_year_3',
  PLACEHOLDER_IMEI: '000000000000000',
  WATCH_URL_SCHEME: 'tovisk-watch',
};

const preset: Values = { ...usual, ...(!process.env.BASE_URL && demo) };

const settings = (names: readonly SettingName[]) =>
  Object.fromEntries(names.map(name => [name, process.env[name] || preset[name] || '']));

const buildSettings = isForBrowser
  ? { ...settings(forAll), ...Object.fromEntries(serviceKeys.map(name => [name, `{${name}}`])) }
  : settings([...forAll, ...forPhones, ...serviceKeys]);

/** Lets an iPhone open links to the maker's own site in the app. */
const linkedSites = (address?: string) =>
  address ? [`applinks:${new URL(address).host}`] : undefined;

/** File and weight of each face that the texts name. */
const faces = {
  'Roboto-Light': ['300Light/Roboto_300Light', 300],
  'Roboto-Regular': ['400Regular/Roboto_400Regular', 400],
  'Roboto-Italic': ['400Regular_Italic/Roboto_400Regular_Italic', 400],
  'Roboto-Medium': ['500Medium/Roboto_500Medium', 500],
  'Roboto-Bold': ['700Bold/Roboto_700Bold', 700],
} as const;

const fonts = Object.entries(faces).map(([fontFamily, [file, weight]]) => ({
  fontFamily,
  fontDefinitions: [{ path: `./node_modules/@expo-google-fonts/roboto/${file}.ttf`, weight }],
}));

/** An iPhone reads a face's name in its file, an Android phone has to be told. */
const fontFiles = {
  android: { fonts },
  ios: { fonts: fonts.flatMap(({ fontDefinitions }) => fontDefinitions.map(({ path }) => path)) },
};

/** What the phone tells the user when it asks for a permission. */
const usage = {
  location: 'Tovisk shows you on the map of those with whom you share your position.',
  motion: 'Tovisk tracks you more sparingly when it knows that you stand still.',
  camera: 'Tovisk takes photos for your profile, your dogs and your tags.',
  photos: 'Tovisk uses your photos for your profile, your dogs and your tags.',
  faceId: 'Tovisk signs you in with Face ID.',
  microphone: 'Tovisk records the voice messages that you send.',
  contacts: 'Tovisk finds those of your contacts who hunt with it, and invites the others.',
  health: 'Tovisk shows how far you have walked today.',
};

const config: ExpoConfig = {
  name: 'Tovisk',
  slug: 'toviskapp',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  scheme: ['dadoduvuvive', 'stripe', 'public-hunt', 'tovisk'],
  ios: {
    bundleIdentifier: process.env.IOS_BUNDLE_ID || 'example.tovisk.app',
    supportsTablet: false,
    associatedDomains: linkedSites(process.env.WEB_ADDRESS),
    infoPlist: {
      UIBackgroundModes: ['location', 'remote-notification'],
      TSLocationManagerLicense: process.env.BACKGROUND_LOCATION_LICENSE_IOS,
    },
  },
  android: {
    package: process.env.ANDROID_PACKAGE || 'example.tovisk.app',
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#312b29' },
    // Expo's template asks for the right to draw over other apps, which this one does not do.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    permissions: [
      'android.permission.health.READ_STEPS',
      'android.permission.health.READ_DISTANCE',
    ],
    allowBackup: false,
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    ['./plugins/withAppName', { name: 'toviskapp' }],
    './plugins/withoutTransfer',
    // Android 8: Health Connect runs on no older version.
    ['./plugins/withOldestAndroid', { version: 26 }],
    [
      'expo-splash-screen',
      { image: './assets/splash.png', imageWidth: 200, backgroundColor: '#eb8f4c' },
    ],
    ['expo-font', fontFiles],
    [
      'expo-location',
      {
        locationWhenInUsePermission: usage.location,
        locationAlwaysAndWhenInUsePermission: usage.location,
        locationAlwaysPermission: usage.location,
        motionUsagePermission: usage.motion,
        isAndroidBackgroundLocationEnabled: true,
        isAndroidMotionActivityEnabled: true,
      },
    ],
    [
      'expo-camera',
      {
        cameraPermission: usage.camera,
        microphonePermission: usage.microphone,
        recordAudioAndroid: false,
      },
    ],
    ['expo-audio', { microphonePermission: usage.microphone, enableBackgroundPlayback: false }],
    ['expo-contacts', { contactsPermission: usage.contacts }],
    [
      '@kingstinct/react-native-healthkit',
      {
        NSHealthShareUsageDescription: usage.health,
        NSHealthUpdateUsageDescription: false,
        background: false,
      },
    ],
    'react-native-health-connect',
    [
      'expo-media-library',
      {
        photosPermission: usage.photos,
        savePhotosPermission: usage.photos,
        granularPermissions: ['photo'],
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: usage.photos,
        cameraPermission: usage.camera,
        microphonePermission: usage.microphone,
      },
    ],
    ['expo-local-authentication', { faceIDPermission: usage.faceId }],
    ['expo-notifications', { icon: './assets/notification-icon.png', color: '#eb8f4c' }],
    ['expo-secure-store', { configureAndroidBackup: false }],
    'expo-video',
    // Without any key the map would end the app; with a wrong one it only shows no ground.
    ['react-native-maps', { androidGoogleMapsApiKey: process.env.GOOGLE_MAPS_KEY || 'none' }],
    [
      '@stripe/stripe-react-native',
      { merchantIdentifier: process.env.APPLE_PAY_MERCHANT ?? '', enableGooglePay: true },
    ],
    'expo-iap',
    ['react-native-background-geolocation', { license: process.env.BACKGROUND_LOCATION_LICENSE }],
  ],
  experiments: { reactCompiler: true },
  extra: buildSettings,
};

export default config;
