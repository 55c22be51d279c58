import { mkdirSync, writeFileSync } from 'node:fs';

/** Ends a command with what it counted, on the console and for whoever adds it up. */
export const report = (name, results) => {
  const sum = of => results.reduce((total, result) => total + result[of], 0);
  const [passed, failed] = [sum('passed'), sum('failed')];
  mkdirSync('build', { recursive: true });
  writeFileSync(`build/${name}-result.json`, JSON.stringify({ passed, failed }));
  console.log(`\n${passed} passed, ${failed} failed`);
  process.exit(failed ? 1 : 0);
};
