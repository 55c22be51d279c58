/*
 * Presses the switch and reads its ARIA state to check what decides its position: the answer of
 * `onSwitch`, the wait for that answer, or the owner's next draw. The last test goes through
 * `SwitchSetting` with an owner that holds real state.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Switcher } from './Switcher';
import { SwitchSetting } from './SwitchSetting';

const toggle = () => screen.getByRole('switch');
const isOn = () => toggle().getAttribute('aria-checked') === 'true';
const isLocked = () => toggle().getAttribute('aria-disabled') === 'true';
/**
 * The async `act` lets settled promises and the redraws they cause finish before the switch is
 * read.
 */
const press = () => act(async () => void fireEvent.click(toggle()));

test.each([
  { answer: true, moves: true },
  { answer: Promise.resolve(true), moves: true },
  { answer: false, moves: false },
  { answer: Promise.resolve(false), moves: false },
  { answer: undefined, moves: false },
])('an answer of $answer moves it: $moves', async ({ answer, moves }) => {
  const heard = jest.fn(() => answer);
  render(<Switcher onSwitch={heard} />);
  await press();
  // The switch starts off, so the wish is true; without a `type` the second argument is false.
  expect(heard).toHaveBeenCalledWith(true, false);
  expect(isOn()).toBe(moves);
  expect(isLocked()).toBe(false);
});

test('it takes no press while it waits, and its owner has the last word', async () => {
  let answer: (outcome: boolean) => void = () => {};
  const heard = jest.fn(() => new Promise<boolean>(resolve => (answer = resolve)));
  const draw = () => <Switcher status type="barking" onSwitch={heard} />;
  const { rerender } = render(draw());
  await press();
  // New properties during the wait must neither unlock the switch nor let the second press
  // through.
  rerender(draw());
  await press();
  expect(heard.mock.calls).toEqual([[false, 'barking']]);
  expect([isLocked(), isOn()]).toEqual([true, true]);

  // The confirmed state lasts until the next draw, where the unchanged `status` turns the switch
  // on again.
  await act(async () => answer(true));
  expect(isOn()).toBe(false);
  rerender(draw());
  expect(isOn()).toBe(true);
});

const Owner = ({ refuses }: { refuses: boolean }) => {
  const [value, setValue] = useState(false);
  const change = async (wish: boolean) => {
    if (!refuses) setValue(wish);
    return !refuses;
  };
  return <SwitchSetting label="Sharing" value={value} onSwitch={change} />;
};

test('a setting shows what its owner holds, whether that follows or not', async () => {
  const { rerender } = render(<Owner refuses />);
  await press();
  expect(isOn()).toBe(false);
  rerender(<Owner refuses={false} />);
  // Several turns in a row show that an earlier confirmed state doesn't cover a later `value`.
  for (const state of [true, false, true]) {
    await press();
    expect(isOn()).toBe(state);
  }
});
