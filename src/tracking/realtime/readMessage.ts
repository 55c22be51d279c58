import { isObject } from '../../api/backendCall';

/** Carries nothing itself: it names what has changed on the backend. */
export type RealtimeMessage = { event?: string; action?: string };

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** Whatever else comes in says nothing. */
export const readMessage = (text: unknown): RealtimeMessage => {
  try {
    const message = JSON.parse(String(text));
    return isObject(message)
      ? { event: textOf(message.event), action: textOf(message.action) }
      : {};
  } catch {
    return {};
  }
};
