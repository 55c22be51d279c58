import { buildWeb } from '../scripts/buildWeb.mjs';

/** Builds the app, so that the tests run on its present sources. */
export default () => {
  if (!process.env.APP_FOLDER) buildWeb();
};
