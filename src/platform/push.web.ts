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

/** The server of the page is the push service: it knows browsers by their token alone. */
const connect = (token: string) => {
  const address = `${ownAddress().replace(/^http/, 'ws')}push?token=${token}`;
  const socket = new WebSocket(address);
  socket.onmessage = ({ data }) => receive(JSON.parse(data));
  socket.onclose = () => setTimeout(connect, RETRY_MS, token);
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
  onToken: async take => {
    const token = await ownToken();
    connect(token);
    take(token);
  },
  createGroup: async _group => {},
  createChannel: async _channel => {},
  display: async ({ title, body, sound }) => {
    if (!showNotification(title, body)) showBanner(title, body);
    if (sound) playSound(sounds[sound]);
  },
};
