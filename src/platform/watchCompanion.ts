export type Watch = { friendlyName: string; [detail: string]: unknown };
type AppInfo = { status: 'INSTALLED' | 'NOT_INSTALLED' };

type WatchCompanion = {
  /** The watch's own phone app leads back to this one by links of this scheme. */
  init: (storeId: string, urlScheme: string) => Promise<void>;
  setDevice: (watch: Watch) => Promise<void>;
  connectedDevices: () => Promise<Watch[]>;
  appInfo: (storeId: string) => Promise<AppInfo>;
  registerForMessages: (storeId: string) => Promise<void>;
  /** Each of the next functions returns what ends the listening. */
  onStatus: (listener: (event: { status: 'CONNECTED' | 'NOT_CONNECTED' }) => void) => () => void;
  onMessage: (listener: (event: { message: string }) => void) => () => void;
};

const unavailable = async () => {
  throw new Error('This build can not talk to watches');
};

const silent = () => () => undefined;

/** Until the watch maker's own code is part of the app, no watch answers. */
export const watchCompanion: WatchCompanion = {
  init: unavailable,
  setDevice: unavailable,
  connectedDevices: unavailable,
  appInfo: unavailable,
  registerForMessages: unavailable,
  onStatus: silent,
  onMessage: silent,
};
