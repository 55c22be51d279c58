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

/**
 * The keys that press what is no button. react-native-web handles none of these. Can go when it
 * does.
 */
const keys: Record<string, string> = {
  link: 'Enter',
  checkbox: ' ',
  radio: ' ',
  switch: ' ',
  tab: ' ',
  menuitem: ' ',
};

const pressByKey = (event: KeyboardEvent) => {
  const { target, key, repeat } = event;
  if (!(target instanceof HTMLElement) || keys[target.getAttribute('role') ?? ''] !== key) return;
  // Else the page would scroll.
  event.preventDefault();
  if (!repeat) target.click();
};

if (typeof document !== 'undefined')
  document.addEventListener('keydown', pressByKey, { capture: true });
