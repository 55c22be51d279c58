/*
 * Checks on which day, and after which earlier answers, the user is asked for a rating or offered
 * the guides. The clock is fixed and all dates are counted back from it, so each row can sit right
 * at a limit.
 */
import type { UserRecord } from '../../account/records';
import { isGuideDue, isReviewDue } from './prompts';

const app = { platform: 'android', version: '2.0.0' } as const;

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-10-31T12:00:00') });
});

afterEach(() => {
  jest.useRealTimers();
});

/**
 * Month 9 is October, and days below 1 roll back into earlier months. The hour is 11, one before
 * the fixed noon, so `daysAgo(14)` is 14 whole days past and not 13.
 */
const daysAgo = (days: number) => new Date(2026, 9, 31 - days, 11).toISOString();

/**
 * The account is 100 days old, old enough to be asked, so a refusal must come from the answer.
 */
const answered = (answer: object, platform = 'android') => ({
  created_at: daysAgo(100),
  review: JSON.stringify({ [platform]: answer }),
});

/**
 * The rows come in pairs around the limits: 30 uses are too few and 31 enough, 13 days too few and
 * 14 enough, 30 days since declining too few and 31 enough. An answer for ios leaves android
 * unanswered, so the age of the account decides.
 */
const reviews: [string, UserRecord, boolean][] = [
  ['a new account', { created_at: daysAgo(13), logged: 30 }, false],
  ['a new account much used', { created_at: daysAgo(13), logged: 31 }, true],
  ['two weeks', { created_at: daysAgo(14), review: '' }, true],
  ['an answer on the other platform', answered({ result: true }, 'ios'), true],
  ['rated', answered({ result: true, date: daysAgo(90), version: '1.0.0' }), false],
  ['declined lately', answered({ result: false, date: daysAgo(30), version: '1.0.0' }), false],
  ['declined long ago', answered({ result: false, date: daysAgo(31), version: '1.0.0' }), true],
  ['declined this version', answered({ date: daysAgo(31), version: '2.0.0' }), false],
  ['an unreadable answer', { created_at: daysAgo(100), review: '{' }, false],
];

it.each(reviews)('asks for a rating: %s', (_what, user, expected) => {
  expect(isReviewDue(user, app)).toBe(expected);
});

it('offers the guides from the third day on, until the offer was seen', () => {
  const isDue = (days: number, showed_guide_popup?: number) =>
    isGuideDue({ created_at: daysAgo(days), showed_guide_popup });
  // A stored 0 counts as not yet seen, like a missing value; just 1 ends the offer.
  expect([isDue(2), isDue(3), isDue(3, 0), isDue(3, 1)]).toEqual([false, true, true, false]);
});
