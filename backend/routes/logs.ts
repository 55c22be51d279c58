import { type Call, openRoute, reply } from '../router';

const keep = ({ path, body, model }: Call) => {
  model.logs.push({ path, body });
  if (model.logs.length > 1000) model.logs.shift();
  return reply('OK');
};

/**
 * Logs take anything from anybody: were they refused for a lost session, each failed sign-in's own
 * log record would start the next sign-in.
 */
export const logs = [
  openRoute('POST', 'log/error', keep),
  openRoute('POST', 'log/action', keep),
  openRoute('POST', 'users/log-login', keep),
  openRoute('POST', 'users/log-map', keep),
  openRoute('POST', 'users/log-map-calls', keep),
];
