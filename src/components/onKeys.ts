type KeyPress = { key: string; preventDefault: () => void };

/**
 * For anything that is no button: a browser would scroll the page at these keys. They do what
 * `actions` says instead.
 */
export const onKeys = (actions: Record<string, () => void>) => {
  const onKeyDown = (event: KeyPress) => {
    const act = actions[event.key];
    if (!act) return;
    event.preventDefault();
    act();
  };
  return { onKeyDown };
};
