import type { BackKey } from './backKey.types';
import { takesText } from './keyboard.web';

/** The Escape key and the browser's own Back button stand in for a phone's back key. */
const handlers: Array<() => boolean> = [];

const isTaken = () => [...handlers].reverse().some(handler => handler());

/** A dialog closes by itself. The screen below it must not take the same press. */
const cover = () => document.querySelector('dialog[open], [aria-modal="true"]');

/** As on a phone the first press puts the keyboard away. Fields keep their keys to themselves. */
const leaveField = ({ key, target }: KeyboardEvent) => {
  if (key === 'Escape' && takesText(target)) target.blur();
};

const closeCover = (covering: Element) =>
  covering instanceof HTMLDialogElement
    ? covering.dispatchEvent(new Event('cancel', { cancelable: true }))
    : document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));

/**
 * A browser's Back button only ever leads to the entry before. So the app has some entries to spare,
 * and each press takes one. They are made while the user touches the page, never by a press itself:
 * browsers pass over entries that come from nobody's hand, and would leave the app with the next one.
 */
const SPARE = 8;

const spares = (): number => history.state?.spare ?? 0;

let open = 0;

const refill = () => {
  for (open = spares(); open < SPARE; ) history.pushState({ spare: ++open }, '');
};

/** Waits until the press has had its effect. */
const refillSoon = () => setTimeout(refill);

const onBackButton = () => {
  const isForward = spares() > open;
  open = spares();
  if (isForward) return;
  const covering = cover();
  if (covering) closeCover(covering);
  else if (!isTaken()) history.go(-open - 1);
};

if (typeof document !== 'undefined') {
  document.addEventListener('keydown', leaveField, { capture: true });
  document.addEventListener('keydown', event => {
    if (event.key === 'Escape' && !event.defaultPrevented && !cover()) isTaken();
  });
  open = spares();
  document.addEventListener('click', refillSoon, { capture: true });
  document.addEventListener('keydown', refillSoon, { capture: true });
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
