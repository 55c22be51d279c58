/*
 * Checks which step `Countable` shows for a given value, when it reports a change and where its
 * buttons stop.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Countable } from './Countable';

// Icons load their font, which a test has none of.
jest.mock('@expo/vector-icons/MaterialCommunityIcons', () => () => null);

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

// Only the leading whole number counts, so 4.9 finds the step 4 and '2 kg' the step 2. 25 is no
// step and '' is no number, so both leave the first step showing.
test.each([
  { given: 4, steps: [0, 2, 4], shown: '4kg' },
  { given: '4', steps: [0, 2, 4], shown: '4kg' },
  { given: 4.9, steps: [0, 2, 4], shown: '4kg' },
  { given: '2 kg', steps: [0, 2, 4], shown: '2kg' },
  { given: 25, steps: [0, 2, 4], shown: '0kg' },
  { given: '', steps: [10, 20], shown: '10kg' },
])('starts at $shown when given $given, without a word', ({ given, steps, shown }) => {
  const heard = jest.fn();
  render(<Countable initialValue={given} valueSteps={steps} onValueChange={heard} />);
  expect(screen.queryByText(shown)).not.toBeNull();
  expect(heard).not.toHaveBeenCalled();
});

test('steps report where they lead and end at both ends', () => {
  const heard = jest.fn();
  render(<Countable initialValue={25} valueSteps={[0, 2, 4]} onValueChange={heard} />);
  // 25 is no step, so the walk starts at 0 and this press has nowhere to go.
  press('Weight: Less');
  // Leads to 2 and then 4; the third press is already at the end and reports nothing.
  for (let presses = 0; presses < 3; presses++) press('Weight: More');
  press('Weight: Less');
  expect(heard.mock.calls).toEqual([[2], [4], [2]]);
});

test('a value that is no step leaves the shown one', () => {
  const { rerender } = render(<Countable initialValue={2} valueSteps={[0, 2, 4]} />);
  // 3 lies between two steps and is not rounded to either.
  rerender(<Countable initialValue={3} valueSteps={[0, 2, 4]} />);
  expect(screen.queryByText('2kg')).not.toBeNull();
  rerender(<Countable initialValue={4} valueSteps={[0, 2, 4]} />);
  expect(screen.queryByText('4kg')).not.toBeNull();
});
