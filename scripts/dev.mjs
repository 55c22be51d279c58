import { install } from './install.mjs';
import { programs, run } from './run.mjs';

const METRO_PORT = '8081';

install();
run(programs.expo, ['start', '--web', '--port', METRO_PORT], {
  live: true,
  env: { BROWSER: 'none' },
});
// The backend passes on what is not its own, so that app and calls keep one address.
await run(programs.tsx, ['watch', 'backend/main.ts'], {
  live: true,
  env: { APP_FROM: `http://localhost:${METRO_PORT}` },
});
