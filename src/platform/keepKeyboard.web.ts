import type { KeepKeyboard } from './keepKeyboard.types';

/**
 * A browser takes the focus away as soon as a finger goes down. The form would then move back to its
 * resting place, and the finger would come up beside the button.
 */
const onMouseDown = (event: MouseEvent) => {
  const { target } = event;
  if (target instanceof Element && target.closest('button, a, [tabindex]')) event.preventDefault();
};

export const keepKeyboard = { onMouseDown } as KeepKeyboard;
