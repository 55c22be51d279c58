import { isObject } from '../../api/backendCall';
import { plainClient } from '../../api/client';
import {
  EMAIL_CHECK_URL,
  GEO_LOCATION_KEY,
  GEO_LOCATION_KEY2,
  GEO_LOCATION_KEY3,
  GEO_LOCATION_KEY4,
  GEO_LOCATION_URL,
  PUBLIC_IP_URL,
  ZEROBOUNCE_KEY,
} from '../../api/config';

const TIMEOUT_MS = 15000;

/** Asks a service of somebody else, which must not get the session's cookie. */
const ask = async (url: string, params?: object) => {
  const options = { params, timeout: TIMEOUT_MS, withCredentials: false };
  return (await plainClient.get(url, options)).data;
};

const askForRecord = async (url: string, params: object) => {
  const reply = await ask(url, params);
  if (!isObject(reply)) throw new Error('Unreadable reply');
  return reply;
};

/** The phone's IP address as others see it, or "" when a web page comes instead. */
export const findPublicIp = async () => {
  const address = String((await ask(PUBLIC_IP_URL)) ?? '').trim();
  return address.includes('DOCTYPE') ? '' : address;
};

/** The service counts the requests of each key, so each one serves a quarter of the day. */
const keys = [GEO_LOCATION_KEY, GEO_LOCATION_KEY2, GEO_LOCATION_KEY3, GEO_LOCATION_KEY4];
const currentKey = () => keys[Math.floor(new Date().getHours() / 6)];

type Place = { country_code: string | false; message?: string; code?: string };

export const getCountryCodeByIp2 = async (ip?: string): Promise<Place> => {
  if (!ip) return { country_code: false };
  const reply = await askForRecord(GEO_LOCATION_URL, { apiKey: currentKey(), ip });
  return { ...reply, country_code: (reply.country_code2 as string) || false };
};

type Verdict = { status?: string; sub_status?: string; did_you_mean?: string };

export const validateEmail = async (email: string): Promise<Verdict> => {
  const reply = await askForRecord(EMAIL_CHECK_URL, { api_key: ZEROBOUNCE_KEY, email });
  if ('error' in reply) throw new Error('The service refused');
  return reply;
};
