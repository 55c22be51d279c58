import { reloadAppAsync } from 'expo';

/** Starts the app's own code afresh. */
export const restartApp = () => reloadAppAsync();
