import type { KeepKeyboard } from './keepKeyboard.types';

type Press = { target: unknown; preventDefault: () => void };

/**
 * A browser takes the focus away as soon as a finger goes down. The form would then move back to its
 * resting place, and the finger would come up beside the button.
 */
const onMouseDown = ({ target, preventDefault }: Press) => {
  if (target instanceof Element && target.closest('[role][tabindex]')) preventDefault();
};

export const keepKeyboard = { onMouseDown } as KeepKeyboard;
