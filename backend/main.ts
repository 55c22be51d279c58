/*
 * Starts the backend with what the environment sets and prints where it runs. If a bundler serves
 * the app's pages, the address is printed only after it answers.
 */
import { existsSync } from 'node:fs';
import { createBackend } from './backend';

if (existsSync('.env')) process.loadEnvFile();

/**
 * The .env file has to be loaded before this. Names not picked out here stay in `settings` and
 * reach the backend as services.
 */
const { PORT, LISTEN_ON, APP_FOLDER, APP_FROM, SOCKET_SCHEME, NODEJS_URL, ...settings } =
  process.env;
const port = Number(PORT || 8090);
const socketAddress = NODEJS_URL && `${SOCKET_SCHEME || 'wss'}://${NODEJS_URL}`;

/** Waits until the bundler answers: its first page takes a while. */
const answers = async (address: string) => {
  // An error page ends the wait too, as `fetch` rejects only when no answer comes.
  while (!(await fetch(address).catch(() => undefined)))
    await new Promise(resolve => setTimeout(resolve, 200));
};

const start = async () => {
  const { url } = await createBackend({
    port,
    host: LISTEN_ON || undefined,
    appFolder: APP_FOLDER || 'build/web',
    appFrom: APP_FROM,
    services: { ...settings, NODEJS_URL: socketAddress },
    scenario: 'demo',
  });
  if (APP_FROM) await answers(APP_FROM);
  console.log(`\n  Tovisk runs at ${url}`);
  console.log(
    settings.BASE_URL
      ? `  The backend is ${settings.BASE_URL}\n`
      : '  Sign in as demo@example.com or karin@example.com, password forest123\n',
  );
};

start().catch(error => {
  // Thrown again, other errors end the process with their stack.
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is taken. Free it, or choose another: PORT=8091 npm start`);
  process.exit(1);
});
