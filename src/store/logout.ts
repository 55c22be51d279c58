/** Signing out: each slice answers it in its own way. */
export const LOGOUT = 'LOGOUT';
