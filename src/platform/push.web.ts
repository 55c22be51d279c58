/*
 * Receives push messages over a WebSocket to the page's own server and shows them as a browser
 * notification or, failing that, a banner. `token` both yields the stored address and opens the
 * line. `heard` decides whether a closed line is opened again, so `dropToken` clears it before
 * closing.
 */
import { showBanner } from './banner.web';
import { showNotification } from './browserNotifications.web';
import { ownAddress } from './buildSetting.web';
import type { Push, PushMessage } from './push.types';
import { playSound } from './sound.web';
import { storage } from './storage.web';

const KEY = 'push-token';
/** Milliseconds until another try for the connection. */
const RETRY_MS = 5000;

let receive = async (_message: PushMessage) => {};

/** The token for whose messages the page listens, and how. */
let heard: string | undefined;
let line: WebSocket | undefined;

/** The server of the page is the push service: it knows browsers by their token alone. */
const connect = (token: string) => {
  // A retry still waiting when the token was dropped or replaced ends here, as its token no longer
  // equals `heard`.
  if (token !== heard) return;
  // Only the leading "http" is replaced, so "https" becomes "wss".
  const address = `${ownAddress().replace(/^http/, 'ws')}push?token=${token}`;
  line = new WebSocket(address);
  line.onmessage = ({ data }) => receive(JSON.parse(data));
  line.onclose = () => setTimeout(connect, RETRY_MS, token);
};

const ownToken = async () => {
  const known = await storage.read(KEY);
  if (typeof known === 'string') return known;
  const token = crypto.randomUUID();
  await storage.write(KEY, token);
  return token;
};

const sounds = { aegfun: require('../../assets/aegfun.wav') };

export const push: Push = {
  onMessage: listener => {
    receive = listener;
  },
  token: async () => {
    const token = await ownToken();
    // Further calls with the same token keep the line they have instead of adding a second.
    if (token !== heard) {
      heard = token;
      connect(token);
    }
    return token;
  },
  onToken: () => {},
  dropToken: async () => {
    heard = undefined;
    line?.close();
    await storage.remove(KEY);
  },
  createGroup: async _group => {},
  createChannel: async _channel => {},
  display: async ({ title, body, sound }) => {
    if (!showNotification(title, body)) showBanner(title, body);
    if (sound) playSound(sounds[sound]);
  },
};
