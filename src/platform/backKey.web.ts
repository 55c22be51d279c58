import type { BackKey } from './backKey.types';
import { takesText } from './keyboard.web';

/** The Escape key and the browser's own Back button stand in for a phone's back key. */
const handlers: Array<() => boolean> = [];

const isTaken = () => [...handlers].reverse().some(handler => handler());

/** Dialogs close by themselves; what lies below them must not take the same press. */
const cover = () => document.querySelector('dialog[open], [aria-modal="true"]');

/** As on a phone the first press puts the keyboard away. Fields keep their keys to themselves. */
const leaveField = ({ key, target }: KeyboardEvent) => {
  if (key === 'Escape' && takesText(target)) target.blur();
};

const closeCover = (covering: Element) =>
  covering instanceof HTMLDialogElement
    ? covering.dispatchEvent(new Event('cancel', { cancelable: true }))
    : document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));

const isGuarded = () => history.state?.isGuard === true;

/**
 * A browser's Back button only ever leads to the entry before. So the app always has one entry more
 * than it needs: the press takes that one, and it is set again unless the app is to be left.
 */
const guard = () => {
  if (!isGuarded()) history.pushState({ isGuard: true }, '');
};

const onBackButton = () => {
  // Came forward again.
  if (isGuarded()) return;
  const covering = cover();
  if (covering) closeCover(covering);
  if (covering || isTaken()) guard();
  else history.back();
};

if (typeof document !== 'undefined') {
  document.addEventListener('keydown', leaveField, { capture: true });
  document.addEventListener('keydown', event => {
    if (event.key === 'Escape' && !event.defaultPrevented && !cover()) isTaken();
  });
  // Browsers pass over entries that were made before the user has done anything.
  document.addEventListener('click', guard, { capture: true });
  document.addEventListener('keydown', guard, { capture: true });
  window.addEventListener('popstate', onBackButton);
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
