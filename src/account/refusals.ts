/** Texts by which a refused sign-in can be told, as its status is 200, too. */
const refusals = {
  accountDisabled: 'User is disabled - SecurityException',
  invalidUser: 'HTTP 401 Unauthorized - WebApplicationException',
  badRequest: '400 Bad Request',
} as const;

export type Refusal = keyof typeof refusals;

/** The reasons that a refusal names: more than one may apply, and an unknown text gives none. */
export const readRefusals = (body: unknown): Refusal[] =>
  typeof body === 'string'
    ? (Object.keys(refusals) as Refusal[]).filter(name => body.includes(refusals[name]))
    : [];
