import { createServer } from 'node:net';
import { install } from './install.mjs';
import { forBrowser, programs, run } from './run.mjs';

/** Other projects' bundlers may run too. */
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
// The backend passes on what is not its own, so that app and calls keep one address.
await run(programs.tsx, ['watch', 'backend/main.ts'], {
  live: true,
  env: { APP_FROM: `http://127.0.0.1:${bundlerPort}` },
});
