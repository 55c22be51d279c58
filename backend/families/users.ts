/*
 * Logs users in by email and password and returns their profile. A login opens a session, whose
 * ids go out both in the cookie and in the body.
 */
import { refusals } from '../refusals';
import { openRoute, reply, route } from '../router';

const field = (form: FormData, name: string) => String(form.get(name) ?? '');

export const users = [
  openRoute('POST', 'users/login', ({ form, model }) => {
    const email = field(form, 'email').trim().toLowerCase();
    const account = model.accounts.find(({ profile }) => profile.email === email);
    if (!account || account.password !== field(form, 'password'))
      return reply(refusals.unauthorized);
    // Tested after the password, so a wrong password gets the same refusal whether or not the
    // account is verified.
    if (!account.isVerified) return reply(refusals.disabled);
    const { userId: _, ...ids } = model.sessions.open(account.id);
    return {
      headers: { 'set-cookie': `PHPSESSID=${ids.PHPSESSID}; Path=/; HttpOnly; SameSite=Lax` },
      body: { ...account.profile, ...ids },
    };
  }),
  route('GET', 'users/profile', ({ user }) => reply(user.profile)),
];
