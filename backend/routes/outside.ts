/*
 * Answers from constants and simple rules, without calling anybody or keeping state: one fixed IP
 * address, Sweden as the country of whatever address is asked about, and a verdict on an e-mail
 * address that depends on its domain.
 */
import { openRoute, reply } from '../router';

const typos: Record<string, string> = {
  'gmial.com': 'gmail.com',
  'gmal.com': 'gmail.com',
  'hotmial.com': 'hotmail.com',
  'outlok.com': 'outlook.com',
};

/** Corrects some common typing errors, and refuses every address at "invalid". */
const checkEmail = (email: string) => {
  const [name, domain = ''] = email.trim().toLowerCase().split('@');
  const meant = typos[domain];
  if (meant)
    return { status: 'invalid', sub_status: 'possible_typo', did_you_mean: `${name}@${meant}` };
  if (!domain || domain.endsWith('invalid'))
    return { status: 'invalid', sub_status: 'no_dns_entries', did_you_mean: '' };
  return { status: 'valid', sub_status: '', did_you_mean: '' };
};

/** Plays the outside services that registration asks. */
export const outside = [
  openRoute('GET', 'outside/ip', () => reply('192.0.2.17')),
  openRoute('GET', 'outside/ipgeo', ({ query }) =>
    query.get('ip')
      ? reply({ ip: query.get('ip'), country_code2: 'SE', country_name: 'Sweden' })
      : reply({ message: 'No address was given' }, 400),
  ),
  openRoute('GET', 'outside/v2/validate', ({ query }) =>
    reply(checkEmail(query.get('email') ?? '')),
  ),
];
