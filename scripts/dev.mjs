import { createServer } from 'node:net';
import { install } from './install.mjs';
import { forBrowser, programs, run } from './run.mjs';

/** Finds a free port for the bundler, as those of other projects may be running, too. */
const freePort = () =>
  new Promise(resolve => {
    const probe = createServer().listen(0, '127.0.0.1', () => {
      const { port } = probe.address();
      probe.close(() => resolve(String(port)));
    });
  });

install();
const bundlerPort = await freePort();
run(programs.expo, ['start', '--web', '--localhost', '--port', bundlerPort], {
  live: true,
  env: { BROWSER: 'none', ...forBrowser },
});
// The backend passes requests for the app on to the bundler, so that app and calls have one address.
await run(programs.tsx, ['watch', 'backend/main.ts'], {
  live: true,
  env: { APP_FROM: `http://127.0.0.1:${bundlerPort}` },
});
