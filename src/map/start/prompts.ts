import type { UserRecord } from '../../account/records';
import { dayjs } from '../../resources/dates';

type App = { platform: 'android' | 'ios'; version: string };

type Answer = { version?: string; date?: string; result?: boolean };

const wholeDaysSince = (time?: string) => dayjs().diff(time, 'day');

/** The user's answers to the request for a rating, by platform; undefined if they can't be read. */
const readAnswers = (review?: string): Partial<Record<App['platform'], Answer>> | undefined => {
  try {
    return JSON.parse(review || '{}') ?? {};
  } catch {
    return undefined;
  }
};

/**
 * Whether to ask for a rating: once the user knows the app, and again with a later version if he
 * gave none.
 */
export const isReviewDue = (
  { review, created_at, logged = 0 }: UserRecord,
  { platform, version }: App,
) => {
  const answers = readAnswers(review);
  if (!answers) return false;
  const answer = answers[platform];
  if (!answer) return wholeDaysSince(created_at) >= 14 || logged > 30;
  return !answer.result && wholeDaysSince(answer.date) > 30 && answer.version !== version;
};

export const isGuideDue = ({ showed_guide_popup, created_at }: UserRecord) =>
  showed_guide_popup !== 1 && wholeDaysSince(created_at) > 2;
