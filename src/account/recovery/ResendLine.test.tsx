/*
 * Runs `CountDown` on fake timers from 3 seconds down to zero and checks the text after each
 * second.
 */
import { act, render, screen } from '@testing-library/react';
import { CountDown } from './ResendLine';

jest.useFakeTimers();

it('counts down to nothing and says so once', () => {
  const finish = jest.fn();
  render(<CountDown seconds={3} onFinished={finish} />);
  expect(screen.getByText('00:03')).toBeTruthy();
  for (const left of ['00:02', '00:01', '00:00']) {
    act(() => jest.advanceTimersByTime(1000));
    expect(screen.getByText(left)).toBeTruthy();
  }
  // Five seconds beyond the end would reveal a count below zero or a second call.
  act(() => jest.advanceTimersByTime(5000));
  expect(screen.getByText('00:00')).toBeTruthy();
  expect(finish).toHaveBeenCalledTimes(1);
});
