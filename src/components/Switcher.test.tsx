import { act, fireEvent, render, screen } from '@testing-library/react';
import { Switcher } from './Switcher';

const toggle = () => screen.getByRole('switch');
const isOn = () => toggle().getAttribute('aria-checked') === 'true';
const isLocked = () => toggle().getAttribute('aria-disabled') === 'true';
const press = () => act(async () => void fireEvent.click(toggle()));

test.each([
  { answer: undefined, flips: true },
  { answer: true, flips: true },
  { answer: 0, flips: true },
  { answer: false, flips: false },
  { answer: Promise.resolve(false), flips: false },
])('an answer of $answer flips it: $flips', async ({ answer, flips }) => {
  const heard = jest.fn(() => answer);
  render(<Switcher onSwitch={heard} />);
  await press();
  expect(heard).toHaveBeenCalledWith(true, false);
  expect(isOn()).toBe(flips);
  expect(isLocked()).toBe(false);
});

test('it takes no press while it waits, and its owner has the last word', async () => {
  let answer = (_: unknown) => undefined as unknown;
  const heard = jest.fn(() => new Promise(resolve => (answer = resolve)));
  const { rerender } = render(<Switcher status type="barking" onSwitch={heard} />);
  await press();
  await press();
  expect(heard.mock.calls).toEqual([[false, 'barking']]);
  expect(isLocked()).toBe(true);
  expect(isOn()).toBe(true);

  await act(async () => void answer(true));
  expect(isOn()).toBe(false);
  rerender(<Switcher status type="barking" onSwitch={heard} />);
  expect(isOn()).toBe(true);
});
