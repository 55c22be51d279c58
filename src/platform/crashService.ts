import * as Sentry from '@sentry/react-native';
import { buildSetting } from './buildSetting';
import type { CrashService } from './crashService.types';

const dsn = buildSetting('CRASH_SERVICE_DSN');

/** The native part on iPhones would report the addresses of all requests without `redact`. */
const withoutOwnNotes = { enableNetworkBreadcrumbs: false };

export const crashService = {
  start: redact => {
    /** A part that can't be turned into text can't be redacted, so it is not sent. */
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
      // `sdkProcessingMetadata` is Sentry's own and refers to itself, so it can't be turned into
      // text.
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
