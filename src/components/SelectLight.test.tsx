/*
 * Checks what the closed select shows after one or more values from its owner, and that a pick is
 * reported once and outlives a redraw with the old value.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { SelectLight } from './SelectLight';

// Icons load their font, which a test has none of.
jest.mock('@expo/vector-icons/MaterialCommunityIcons', () => () => null);

/**
 * Mixes strings with a number, so that the string '1' can be seen to miss the option whose value
 * is 1.
 */
const options = [
  { label: 'Male', value: 'M' },
  { label: 'Female', value: 'F' },
  { label: 'One', value: 1 },
];

const select = (value?: string | number, onValueChange = jest.fn()) => (
  <SelectLight label="Gender" options={options} value={value} onValueChange={onValueChange} />
);

/**
 * The accessible name starts with the label even when the visible text is just the chosen option.
 */
const head = () => screen.getByRole('button', { name: /^Gender/ }).textContent;

test.each([
  { values: [undefined], shown: 'Gender' },
  { values: ['F'], shown: 'Female' },
  { values: ['1'], shown: 'Gender' },
  { values: ['X', 'M'], shown: 'Male' },
  { values: ['M', 'X'], shown: 'Male' },
])('shows $shown after the values $values', ({ values: [first, ...later], shown }) => {
  const { rerender } = render(select(first));
  for (const value of later) rerender(select(value));
  expect(head()).toContain(shown);
});

test('a choice is reported and stays although the owner keeps his value', () => {
  const heard = jest.fn();
  const { rerender } = render(select('M', heard));
  fireEvent.click(screen.getByRole('button', { name: /^Gender/ }));
  fireEvent.click(screen.getByText('Female'));
  rerender(select('M', heard));
  expect(heard.mock.calls).toEqual([['F']]);
  expect(head()).toContain('Female');
});
