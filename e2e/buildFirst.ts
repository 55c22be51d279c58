import { buildWeb } from '../scripts/buildWeb.mjs';

/** The tests try the app as its sources are now. */
export default () => {
  if (!process.env.APP_FOLDER) buildWeb();
};
