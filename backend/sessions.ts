/*
 * Remembers in memory who is signed in, keyed by a random PHPSESSID that `find` reads back out of
 * a request's cookie header. One user may hold several sessions at once, and each lasts until
 * `close` or `closeAll` deletes it.
 */
import { randomUUID } from 'node:crypto';

type Session = { userId: number; PHPSESSID: string; JSESSIONID: string };

export type Sessions = {
  open: (userId: number) => Session;
  find: (cookies?: string) => Session | undefined;
  close: (session: Session) => void;
  closeAll: (userId?: number) => void;
};

const cookieNamed = (cookies: string | undefined, name: string) =>
  cookies
    ?.split(';')
    .map(part => part.trim().split('='))
    .find(([key]) => key === name)?.[1];

/** Who is signed in where; the session travels as the cookie PHPSESSID. */
export const createSessions = (): Sessions => {
  const open = new Map<string, Session>();
  return {
    open: userId => {
      const session = { userId, PHPSESSID: randomUUID(), JSESSIONID: randomUUID() };
      open.set(session.PHPSESSID, session);
      return session;
    },
    find: cookies => open.get(cookieNamed(cookies, 'PHPSESSID') ?? ''),
    close: session => open.delete(session.PHPSESSID),
    // Without a user id this signs everybody out; with one, all sessions of that user go.
    closeAll: userId => {
      for (const session of [...open.values()])
        if (userId === undefined || session.userId === userId) open.delete(session.PHPSESSID);
    },
  };
};
