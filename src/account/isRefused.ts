import { isObject } from '../api/backendCall';
import { readRefusals } from './refusals';

/** Some calls answer with anything or nothing when they have done their work; a refusal stands out. */
export const isRefused = (body: unknown) =>
  readRefusals(body).length > 0 || (isObject(body) && Number(body.status) >= 400);
