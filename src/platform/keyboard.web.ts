import type { OnKeyboard } from './keyboard.types';

export const takesText = (
  target: EventTarget | null,
): target is HTMLInputElement | HTMLTextAreaElement =>
  target instanceof HTMLTextAreaElement ||
  (target instanceof HTMLInputElement &&
    !['checkbox', 'radio', 'range', 'file'].includes(target.type));

/** A phone's keyboard stands open while a text field has the focus. */
export const onKeyboard = (listener => {
  const onFocus = (event: FocusEvent) => takesText(event.target) && listener(true);
  const onBlur = (event: FocusEvent) => takesText(event.target) && listener(false);
  document.addEventListener('focusin', onFocus);
  document.addEventListener('focusout', onBlur);
  return () => {
    document.removeEventListener('focusin', onFocus);
    document.removeEventListener('focusout', onBlur);
  };
}) satisfies OnKeyboard;
