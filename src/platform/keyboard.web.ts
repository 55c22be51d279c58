import type { DragWithKeyboard, OnKeyboard } from './keyboard.types';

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
 * react-native-web takes any scrolling for a drag, also when the field in use is brought into sight: it
 * would lose the focus in the middle of a word.
 */
export const dragWithKeyboard = 'none' satisfies DragWithKeyboard;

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
  // The browser would scroll the page.
  event.preventDefault();
  if (!repeat) target.click();
};

let typed = { text: '', afterCursor: 0 };

const noteCursor = ({ target }: Event) => {
  if (!takesText(target)) return;
  const { value: text, selectionEnd } = target;
  typed = { text, afterCursor: text.length - (selectionEnd ?? text.length) };
};

/** Where the app leaves out some of what is typed, React throws the cursor to the end of the field. */
const restoreCursor = ({ target }: Event) => {
  if (!takesText(target) || target.value === typed.text || target.selectionEnd === null) return;
  const cursor = Math.max(0, target.value.length - typed.afterCursor);
  target.setSelectionRange(cursor, cursor);
};

if (typeof document !== 'undefined') {
  document.addEventListener('keydown', pressByKey, { capture: true });
  // React draws the field between these two listeners.
  document.addEventListener('input', noteCursor, { capture: true });
  document.addEventListener('input', restoreCursor);
}
