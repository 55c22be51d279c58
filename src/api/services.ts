/**
 * Where the browser app finds each service: below the address that it came from itself, because
 * browsers block most calls to other servers. The local backend answers there or passes the call on.
 */
export const servicePaths = {
  BASE_URL: '',
  NODEJS_URL: 'socket',
  NODEJS_API_URL: 'notifier/',
  SUBSCRIPTION_BASE_URL: 'plans/',
  HARDWARE_URL: 'hardware/',
  AWS_S3: 'media/',
  METRIA_URL: 'metria/wms',
  PUBLIC_IP_URL: 'outside/ip',
  GEO_LOCATION_URL: 'outside/ipgeo',
  EMAIL_CHECK_URL: 'outside/v2/validate',
} as const;

export type ServiceName = keyof typeof servicePaths;
