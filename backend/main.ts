import { createBackend } from './backend';

const port = Number(process.env.PORT || 8090);

const start = async () => {
  const { url } = await createBackend({
    port,
    appFolder: process.env.APP_FOLDER || 'build/web',
    appFrom: process.env.APP_FROM,
    scenario: 'demo',
  });
  console.log(`\n  Tovisk runs at ${url}`);
  console.log('  Sign in as demo@example.com or karin@example.com, password forest123\n');
};

start().catch(error => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is taken. Free it, or choose another: PORT=8091 npm start`);
  process.exit(1);
});
