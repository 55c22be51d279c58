/** Every value that a build can set. What each means stands in `.env.example`. */
export const settingNames = [
  'BASE_URL',
  'NODEJS_URL',
  'NODEJS_API_URL',
  'SUBSCRIPTION_BASE_URL',
  'AWS_S3',
  'METRIA_URL',
  'METRIA_KEY',
  'APPLE_URL',
  'GOOGLE_URL',
  'GEO_LOCATION_KEY',
  'GEO_LOCATION_KEY2',
  'GEO_LOCATION_KEY3',
  'GEO_LOCATION_KEY4',
  'ZEROBOUNCE_KEY',
  'CIQ_APP_ID',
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
  'BROWSER_POSITION',
] as const;

/**
 * The union of the listed names, which `as const` keeps as literals; a name added to the list
 * joins it by itself.
 */
export type SettingName = (typeof settingNames)[number];

/**
 * Copies only the listed names, so other variables stay out. An unset one becomes an empty string,
 * never undefined.
 */
export const buildSettings = (env: Record<string, string | undefined>) =>
  Object.fromEntries(settingNames.map(name => [name, env[name] ?? '']));
