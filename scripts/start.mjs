/*
 * Installs the packages, builds the browser app, then runs the backend and ends with its exit
 * code.
 */
import { buildWeb } from './buildWeb.mjs';
import { install } from './install.mjs';
import { programs, run } from './run.mjs';

install();
try {
  buildWeb();
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
const { code } = await run(programs.tsx, ['backend/main.ts'], { live: true });
process.exit(code);
