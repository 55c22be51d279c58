import { showAlert } from './alert.web';
import type { PermissionAnswer, PermissionKind, Permissions } from './permissions.types';

/** The browser's own name for what it guards itself; the rest is free in a page. */
const guarded: Partial<Record<PermissionKind, string>> = { camera: 'camera' };

const check = async (kind: PermissionKind): Promise<PermissionAnswer> => {
  const name = guarded[kind] as PermissionName | undefined;
  if (!name || !navigator.permissions) return 'granted';
  // Not every browser tells it beforehand.
  const status = await navigator.permissions.query({ name }).catch(() => null);
  return status?.state === 'denied' ? 'blocked' : 'granted';
};

export const permissions = {
  check,
  // The browser asks by itself at the moment of use.
  request: check,
  openSettings: async () =>
    showAlert('Tovisk', 'The lock beside the address opens the settings of this page.'),
} satisfies Permissions;
