import type { SkipClick } from './skipClick.types';

const stop = (event: MouseEvent) => {
  // Keys click too, but they point nowhere.
  if (event.detail > 0) event.stopPropagation();
};

const start = () => document.removeEventListener('click', stop, true);

/** A mouse that swipes still clicks where it comes up: not on whatever lies there. */
export const skipClick: SkipClick = () => {
  document.addEventListener('click', stop, true);
  document.addEventListener('pointerdown', start, { capture: true, once: true });
};
