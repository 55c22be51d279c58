type KeyPress = { key: string; preventDefault: () => void };

/**
 * Runs an action at a key, for anything that is no button. A browser would otherwise scroll the
 * page at these keys.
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
