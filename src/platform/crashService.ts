import * as Sentry from '@sentry/react-native';
import { buildSetting } from './buildSetting';
import type { CrashService } from './crashService.types';

const dsn = buildSetting('CRASH_SERVICE_DSN');

if (dsn) Sentry.init({ dsn, sendDefaultPii: false });

export const crashService = {
  setUser: (id, email) => {
    if (dsn) Sentry.setUser({ id, email });
  },
  onNativeCrash: async handler => {
    const hasCrashed = dsn && (await Sentry.crashedLastRun().catch(() => false));
    if (hasCrashed) handler('The app ended in a native crash when it last ran.');
  },
} satisfies CrashService;
