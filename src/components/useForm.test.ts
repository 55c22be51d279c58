/*
 * Drives the form hook without a screen, on two fields, one of which is also compared with the
 * other. `submit` and `rebase` work with the values of the last render, so a change gets an `act`
 * of its own before them. For the same reason `result.current` is read afresh at every step.
 */
import { act, renderHook } from '@testing-library/react';
import type { TextKey } from '../resources/i18n';
import { type Rules, useForm } from './useForm';

/** What is no key shows as it stands. */
const say = (text: string) => text as TextKey;

const start = { name: '', city: '' };

const rules: Rules<typeof start> = {
  name: [[value => value !== '', say('Name?')]],
  city: [
    [value => value !== '', say('City?')],
    [(value, { name }) => value !== name, say('City is no name')],
  ],
};

const render = (options: object = {}) =>
  renderHook(props => useForm({ start, rules, ...props }), { initialProps: options });

it('says what is wrong once a field was left or all were sent, one thing a field', () => {
  const { result } = render();
  expect(result.current.errors).toEqual({});
  act(() => result.current.field('city').onBlur());
  expect(result.current.errors).toEqual({ city: 'City?' });

  const [send, goTo] = [jest.fn(), jest.fn()];
  // Two empty texts also break the rule that the city differs from the name, but only the first
  // broken rule shows.
  act(() => result.current.submit(send, goTo));
  expect(result.current.errors).toEqual({ name: 'Name?', city: 'City?' });
  expect(goTo).toHaveBeenCalledWith('name');
  // The form still counts as tried, so the new error shows without another submit.
  act(() => result.current.change({ name: 'Orsa', city: 'Orsa' }));
  expect(result.current.errors).toEqual({ city: 'City is no name' });
  act(() => result.current.change({ city: 'Mora' }));
  act(() => result.current.submit(send));
  expect(send).toHaveBeenCalledTimes(1);
  expect(send).toHaveBeenCalledWith({ name: 'Orsa', city: 'Mora' });
});

it('keeps a refusal until its field is changed, and never lets it stand in the way', () => {
  const { result } = render({ start: { name: 'Anna', city: 'Mora' } });
  act(() => result.current.refuse({ name: say('Taken') }));
  act(() => result.current.change({ city: 'Orsa' }));
  expect(result.current.errors).toEqual({ name: 'Taken' });
  act(() => result.current.change({ name: 'Anni' }));
  expect(result.current.errors).toEqual({});

  act(() => result.current.refuse({ name: say('Taken') }));
  const send = jest.fn();
  // `submit` goes by the rules alone, so a refused text can be sent again.
  act(() => result.current.submit(send));
  expect(send).toHaveBeenCalled();
});

it('takes news from outside without touching what the user has typed', () => {
  const { result } = render({ start: { name: 'Anna', city: 'Mora' } });
  act(() => result.current.change({ name: 'Anni' }));
  // The name differs from its base 'Anna' and stays; the city still equals its base 'Mora' and
  // gives way to 'Orsa'.
  act(() => result.current.rebase({ name: 'Anne', city: 'Orsa' }));
  expect(result.current.values).toEqual({ name: 'Anni', city: 'Orsa' });
  expect(result.current.isChanged).toBe(true);
  // The base is 'Anne' by now, so typing just that leaves nothing changed.
  act(() => result.current.change({ name: 'Anne' }));
  expect(result.current.isChanged).toBe(false);
});

it('does not question what is stored already', () => {
  // The empty name breaks its rule, but passes because it equals what is stored.
  const stored = { name: '', city: 'Mora' };
  const { result } = render({ start: stored, stored });
  const send = jest.fn();
  act(() => result.current.submit(send));
  expect(send).toHaveBeenCalledTimes(1);
  // The city no longer equals the stored 'Mora', so its rule counts again.
  act(() => result.current.change({ city: '' }));
  act(() => result.current.submit(send));
  expect(send).toHaveBeenCalledTimes(1);
  expect(result.current.errors).toEqual({ city: 'City?' });
});
