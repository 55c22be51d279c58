/*
 * Plays a burst of codes through the hook's handler, then a rest and a new start, with `told` as
 * the record of what got through.
 */
import { renderHook } from '@testing-library/react';
import { useOneCode } from './useOneCode';

it('tells one code of the many that a camera sees, until the scanner has rested', () => {
  const told: string[] = [];
  const onRead = (text: string) => told.push(text);
  const { result, rerender } = renderHook(
    isActive => useOneCode({ isActive, onRead, kinds: ['qr'], mayFilm: true }),
    { initialProps: true },
  );
  const see = (data: string) => result.current({ type: 'qr', data });
  // The empty text is skipped without using up the turn, so "first" is told; its repeat and
  // "second" come too late.
  for (const data of ['', 'first', 'first', 'second']) see(data);
  expect(told).toEqual(['first']);

  // Resting alone lets nothing through, so "third" is dropped; turning active again opens the next
  // turn for "fourth".
  rerender(false);
  see('third');
  rerender(true);
  see('fourth');
  expect(told).toEqual(['first', 'fourth']);
});
