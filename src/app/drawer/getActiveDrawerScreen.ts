type DrawerNavigation = { getState: () => { history?: unknown[] } | undefined };

/** The name in front of the dash of the last route's key; "" while the drawer itself is on top. */
export const getActiveDrawerScreen = (navigation?: DrawerNavigation | null) => {
  const last = navigation?.getState()?.history?.at(-1) as { key?: string } | undefined;
  const key = last?.key ?? '';
  return key.slice(0, Math.max(0, key.indexOf('-')));
};
