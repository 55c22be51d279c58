/*
 * Works out the addresses and keys of the services once, while the module loads, so a later change
 * of their sources does not reach these constants. Where `ownAddress()` gives a text, services
 * read through `address` lie below it; otherwise their build settings hold.
 */
import { buildSetting, ownAddress } from '../platform/buildSetting';
import { type ServiceName, servicePaths } from './services';

const address = (name: ServiceName) =>
  ownAddress() ? ownAddress() + servicePaths[name] : buildSetting(name);

/**
 * Callers append paths such as `log/error` directly, so this has to end with a slash.
 */
export const BASE_URL = address('BASE_URL');
/**
 * Loses its leading http or https scheme, so that another one can stand before the host.
 */
export const NODEJS_URL = address('NODEJS_URL').replace(/^https?:\/\//, '');
export const NODEJS_API_URL = address('NODEJS_API_URL');
export const SUBSCRIPTION_BASE_URL = address('SUBSCRIPTION_BASE_URL');
export const HARDWARE_URL = address('HARDWARE_URL');
export const AWS_S3 = address('AWS_S3');
export const METRIA_URL = address('METRIA_URL');
/**
 * Read from the build alone, even when there is an own address.
 */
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
export const SOCKET_SCHEME = ownAddress().startsWith('http:')
  ? 'ws'
  : buildSetting('SOCKET_SCHEME') || 'wss';

/** The services that registration and crash reports use. */
export const PUBLIC_IP_URL = address('PUBLIC_IP_URL');
export const GEO_LOCATION_URL = address('GEO_LOCATION_URL');
export const EMAIL_CHECK_URL = address('EMAIL_CHECK_URL');
