/** The backend refuses with status 200 and one of these texts, never with an HTTP error. */
export const refusals = {
  unauthorized: 'HTTP 401 Unauthorized - WebApplicationException (...)',
  disabled: 'User is disabled - SecurityException (...)',
  badRequest: 'HTTP 400 Bad Request - WebApplicationException (...)',
} as const;

export type Refusal = keyof typeof refusals;
