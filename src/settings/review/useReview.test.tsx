/*
 * Drives the useReview hook without its card, against a faked backend and a faked store rating.
 * The helper open renders the hook and returns functions that answer, type and read its latest
 * result. The tests then check the requests sent, the callbacks and the message kept between two
 * openings.
 */
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { answering, InApp, signedIn } from '../../app/testKit';
import { rateInStore } from '../../platform/rateInStore';
import { useReview } from './useReview';

jest.mock('../../platform/rateInStore', () => ({ rateInStore: jest.fn() }));

const REVIEW = 'PUT users/update-review';
const FEEDBACK = 'POST users/feedback';

/**
 * Answers passed in come last and replace the default. Feedback has no answer unless a test gives
 * one, and passing a store lets a second opening share the state of the first.
 */
const open = (answers: Parameters<typeof answering>[0] = {}, store = signedIn()) => {
  const backend = answering({ [REVIEW]: { status: 200, review: '{}' }, ...answers });
  const wrapper = ({ children }: PropsWithChildren) => <InApp store={store}>{children}</InApp>;
  const onEnd = jest.fn();
  const onAnswer = jest.fn();
  const { result } = renderHook(() => useReview({ onAnswer, onEnd }), { wrapper });
  // Each press gets its own act and reads result.current afresh: the answer function taken from an
  // earlier render could still belong to the previous question.
  const press = async (...answers: boolean[]) => {
    for (const isYes of answers) await act(async () => result.current.answer(isYes));
  };
  const write = (text: string) => act(() => result.current.setMessage(text));
  // A function, because result.current is replaced with each render and a copied value would go
  // stale.
  return { ...backend, store, onEnd, onAnswer, press, write, review: () => result.current };
};

const [yes, no] = [true, false];

it.each([
  ['rated in the store', [yes, yes], true, { result: true, extra: '' }],
  ['the store can not be asked', [yes, yes], new Error(), { result: false, extra: '' }],
  ['no rating', [yes, no], true, { result: false, extra: 'quit before review' }],
  ['no feedback', [no, no], true, { result: false, extra: 'quit without feedback' }],
  [
    'nothing written',
    [no, yes, no],
    true,
    { result: false, extra: 'quit without feedback submit' },
  ],
])('%s: told once, and the questions end', async (_what, presses, stars, value) => {
  // An Error in the table stands for a rating request that rejects; any other value is what it
  // resolves to.
  jest
    .mocked(rateInStore)
    .mockImplementation(async () => (stars instanceof Error ? Promise.reject(stars) : stars));
  const { press, requests, onEnd, onAnswer } = open();
  // The last answer is given twice, as by a double tap. For [yes, yes] that makes three presses,
  // of which only two may be reported, with one end and one request.
  await press(...presses, ...presses.slice(-1));
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(onAnswer).toHaveBeenCalledTimes(presses.length);
  // The whole list is compared, so a feedback request in any of these cases would fail the test
  // too.
  expect(requests.map(({ call }) => call)).toEqual([REVIEW]);
  expect(requests[0].body).toMatchObject({ value });
});

it('offers a message again that did not arrive', async () => {
  const first = open();
  await first.press(no, yes);
  first.write('Louder barks');
  await first.press(yes);
  // The message did go out, but this backend has no answer set for it, so it has to be kept.
  expect(first.requests).toContainEqual(
    expect.objectContaining({ call: FEEDBACK, body: { message: 'Louder barks' } }),
  );

  // The same store with a new hook: the kept text is there before any question is answered, and is
  // sent without being typed again.
  const second = open({ [FEEDBACK]: { status: 200 } }, first.store);
  expect(second.review().message).toBe('Louder barks');
  await second.press(no, yes, yes);

  // Once the message has arrived, a third opening starts with an empty field.
  expect(open({}, first.store).review().message).toBe('');
});
