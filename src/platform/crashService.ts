import * as Sentry from '@sentry/react-native';
import { buildSetting } from './buildSetting';
import type { CrashService } from './crashService.types';

const dsn = buildSetting('CRASH_SERVICE_DSN');

/** An iPhone's own side would note each address as it is, where nothing can take a secret out. */
const withoutOwnNotes = { enableNetworkBreadcrumbs: false };

export const crashService = {
  start: redact => {
    /** What can't be read can't be cleaned, and stays here. */
    const clean = <Part extends object>(part: Part): Part | null => {
      try {
        return JSON.parse(redact(JSON.stringify(part)));
      } catch {
        return null;
      }
    };
    if (!dsn) return;
    Sentry.init({
      ...withoutOwnNotes,
      dsn,
      sendDefaultPii: false,
      beforeBreadcrumb: clean,
      // That member is for the service's own code, and it is a circle.
      beforeSend: ({ sdkProcessingMetadata: _, ...event }) => clean(event),
    });
  },
  setUser: (id, email) => {
    if (dsn) Sentry.setUser({ id, email });
  },
  onNativeCrash: async handler => {
    const hasCrashed = dsn && (await Sentry.crashedLastRun().catch(() => false));
    if (hasCrashed) handler('The app ended in a native crash when it last ran.');
  },
} satisfies CrashService;
