/** The backend refuses a sign-in with status 200 and a text that holds one of these. */
const refusals = {
  accountDisabled: 'User is disabled - SecurityException',
  invalidUser: 'HTTP 401 Unauthorized - WebApplicationException',
  badRequest: '400 Bad Request',
} as const;

export type Refusal = keyof typeof refusals;

/** More than one may apply; an unknown text gives none. */
export const readRefusals = (body: unknown): Refusal[] =>
  typeof body === 'string'
    ? (Object.keys(refusals) as Refusal[]).filter(name => body.includes(refusals[name]))
    : [];
