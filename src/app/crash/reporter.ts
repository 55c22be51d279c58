import { plainClient } from '../../api/client';
import { note } from '../../api/note';
import { buildSetting } from '../../platform/buildSetting';
import { store } from '../store';
import { type CrashKind, crashIssue } from './crashReport';

const tracker = {
  url: buildSetting('ISSUE_TRACKER_URL'),
  owner: buildSetting('ISSUE_TRACKER_OWNER'),
  repo: buildSetting('ISSUE_TRACKER_REPO'),
  token: buildSetting('ISSUE_TRACKER_TOKEN'),
};

/** A build without all of them files nothing. */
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
        // The session's cookie is not for others.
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
