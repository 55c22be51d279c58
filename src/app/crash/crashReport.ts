import { redact } from '../../api/redact';
import { deviceInfo } from '../../platform/deviceInfo';
import { platformName } from '../../platform/platformName';
import { dayjs } from '../../resources/dates';

/** "SCRIPT" for an error of the app's logic, "NATIVE" for a crash of the phone's own side. */
export type CrashKind = 'SCRIPT' | 'NATIVE';

export type Crash = { kind: CrashKind; userId: number | false; details: string };

/** Errors have no members of their own: as plain JSON they would all read "{}". */
export const describeError = (error: unknown) => {
  if (!(error instanceof Error)) return JSON.stringify(error) ?? String(error);
  const { name, message, stack } = error;
  return JSON.stringify({ name, message, stack });
};

export const scriptDetails = (error: unknown) => {
  const { message, stack } = error instanceof Error ? error : new Error(String(error));
  return `Message:\n${message}\n\nStack:\n${stack}`;
};

export const nativeDetails = (crash: unknown) => `Message:\n${JSON.stringify(crash)}`;

/** The issue that tells the developers of a crash. */
export const crashIssue = ({ kind, userId, details }: Crash) => {
  const time = dayjs().format('YYYY-MM-DD HH:mm:ss');
  return {
    title: `${kind} BUG for user: ${userId}, ${deviceInfo.appVersion()} at ${time}`,
    body: redact(`UserID: ${userId}, - Native error\n\n${details}`),
    assignees: [],
    labels: ['bug', platformName()],
  };
};
