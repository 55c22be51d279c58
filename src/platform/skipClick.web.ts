import type { SkipClick } from './skipClick.types';

const stop = (event: MouseEvent) => {
  // Keys click too, but they point nowhere.
  if (event.detail > 0) event.stopPropagation();
};

const start = () => document.removeEventListener('click', stop, true);

/** Drops the click with which a browser ends a swipe by mouse: it would press what lies there. */
export const skipClick: SkipClick = () => {
  document.addEventListener('click', stop, true);
  document.addEventListener('pointerdown', start, { capture: true, once: true });
};
