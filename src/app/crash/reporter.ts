import { plainClient } from '../../api/client';
import { note } from '../../api/note';
import { redact } from '../../api/redact';
import { buildSetting } from '../../platform/buildSetting';
import { deviceInfo } from '../../platform/deviceInfo';
import { platformName } from '../../platform/platformName';
import { dayjs } from '../../resources/dates';
import { store } from '../store';

/** "SCRIPT" for an error of the app's logic, "NATIVE" for a crash of the phone's own side. */
type CrashKind = 'SCRIPT' | 'NATIVE';

export type Crash = { kind: CrashKind; userId: number | false; details: string };

/** Writes an error out. Errors have no members of their own, so as plain JSON they would all read "{}". */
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

const tracker = {
  url: buildSetting('ISSUE_TRACKER_URL'),
  owner: buildSetting('ISSUE_TRACKER_OWNER'),
  repo: buildSetting('ISSUE_TRACKER_REPO'),
  token: buildSetting('ISSUE_TRACKER_TOKEN'),
};

/** A build that lacks one of the tracker's settings files nothing. */
export const hasTracker = Object.values(tracker).every(Boolean);

const userId = () => store.getState()?.userReducer?.data?.id ?? false;

/** Files an issue; a report that can't be sent is lost. */
export const reporter = async (kind: CrashKind, details: string) => {
  const { url, owner, repo, token } = tracker;
  try {
    return await plainClient.post(
      `${url.replace(/\/$/, '')}/repos/${owner}/${repo}/issues`,
      { owner, repo, ...crashIssue({ kind, userId: userId(), details }) },
      {
        // The issue tracker must not get the session's cookie.
        withCredentials: false,
        headers: {
          Accept: 'application/vnd.github+json',
          'X-GitHub-Api-Version': '2022-11-28',
          'Content-Type': 'application/json',
          Authorization: `Bearer ${token}`,
        },
      },
    );
  } catch (failure) {
    note('Crash report failed', failure);
  }
};
