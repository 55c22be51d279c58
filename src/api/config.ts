import { buildSetting, ownAddress } from '../platform/buildSetting';

/** A browser app without an address of its own talks to the server that it came from. */
const address = (value: string, path = '') => value || (ownAddress() && ownAddress() + path);

export const BASE_URL = address(buildSetting('BASE_URL'));
export const NODEJS_URL = address(buildSetting('NODEJS_URL'), 'socket').replace(/^https?:\/\//, '');
export const NODEJS_API_URL = address(buildSetting('NODEJS_API_URL'));
export const SUBSCRIPTION_BASE_URL = address(
  buildSetting('SUBSCRIPTION_BASE_URL'),
  'subscription/',
);
export const AWS_S3 = address(buildSetting('AWS_S3'), 'media/');
export const METRIA_URL = address(buildSetting('METRIA_URL'), 'metria/wms');
export const METRIA_KEY = buildSetting('METRIA_KEY');
export const APPLE_URL = buildSetting('APPLE_URL');
export const GOOGLE_URL = buildSetting('GOOGLE_URL');
export const GEO_LOCATION_KEY = buildSetting('GEO_LOCATION_KEY');
export const GEO_LOCATION_KEY2 = buildSetting('GEO_LOCATION_KEY2');
export const GEO_LOCATION_KEY3 = buildSetting('GEO_LOCATION_KEY3');
export const GEO_LOCATION_KEY4 = buildSetting('GEO_LOCATION_KEY4');
export const ZEROBOUNCE_KEY = buildSetting('ZEROBOUNCE_KEY');
export const CIQ_APP_ID = buildSetting('CIQ_APP_ID');

/** Always encrypted, unless a build for a local server says "ws" or the page itself is not. */
export const SOCKET_SCHEME =
  buildSetting('SOCKET_SCHEME') ||
  (!buildSetting('NODEJS_URL') && ownAddress().startsWith('http:') ? 'ws' : 'wss');

/** The services that registration and crash reports use. */
export const PUBLIC_IP_URL = address(buildSetting('PUBLIC_IP_URL'), 'outside/ip');
export const GEO_LOCATION_URL = address(buildSetting('GEO_LOCATION_URL'), 'outside/ipgeo');
export const EMAIL_CHECK_URL = address(buildSetting('EMAIL_CHECK_URL'), 'outside/v2/validate');
