import type { BackKey } from './backKey.types';
import { takesText } from './keyboard.web';

/** The Escape key stands in for a phone's back key. */
const handlers: Array<() => boolean> = [];

/** Dialogs close by themselves; what lies below them must not take the same press. */
const isCovered = () => document.querySelector('dialog[open], [aria-modal="true"]') !== null;

/** As on a phone the first press puts the keyboard away. Fields keep their keys to themselves. */
const leaveField = ({ key, target }: KeyboardEvent) => {
  if (key === 'Escape' && takesText(target)) target.blur();
};

if (typeof document !== 'undefined') {
  document.addEventListener('keydown', leaveField, { capture: true });
  document.addEventListener('keydown', event => {
    if (event.key !== 'Escape' || event.defaultPrevented || isCovered()) return;
    for (const handler of [...handlers].reverse()) if (handler()) return;
  });
}

export const onBackKey = (handler => {
  handlers.push(handler);
  return () => {
    const index = handlers.lastIndexOf(handler);
    if (index >= 0) handlers.splice(index, 1);
  };
}) satisfies BackKey['onBackKey'];

/** A page may not close itself; the start page is the nearest thing to leaving. */
export const exitApp = (() => window.location.reload()) satisfies BackKey['exitApp'];
