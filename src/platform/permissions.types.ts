export type PermissionKind =
  | 'camera'
  | 'photos'
  | 'microphone'
  | 'contacts'
  | 'notifications'
  | 'faceId'
  | 'motion'
  | 'location'
  | 'backgroundLocation';

export type PermissionAnswer = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export type Permissions = {
  check: (kind: PermissionKind) => Promise<PermissionAnswer>;
  /** Asks the user when he can still be asked. */
  request: (kind: PermissionKind) => Promise<PermissionAnswer>;
  /** The app's own page in the system settings. */
  openSettings: () => Promise<void>;
};
