/*
 * Checks when SavedName calls rename: after a pause in typing, on unmounting and when the page
 * becomes hidden. Fake timers stand in for the pauses, and a mocked rename records the names it
 * was sent. The last test changes the name prop while the field is in use.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { SavedName } from './SavedName';

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

const type = (value: string) =>
  fireEvent.change(screen.getByRole('textbox'), { target: { value } });
/**
 * The async variant also lets promises settle between timers, which the chained rename calls need.
 * A wait of 0 does just that.
 */
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

it('saves what stands there after a pause, an earlier name again, too, and the last one on leaving', async () => {
  const rename = jest.fn(async (name: string) => name !== 'Lost');
  const { unmount } = render(<SavedName isMine label="Name" name="Orsa" rename={rename} />);
  const saved = () => rename.mock.calls.flat();

  // Nothing is sent here: typing again at 1900 ms restarts the pause of 2000, "Orsa" is what is
  // saved already, and a blank trims to nothing.
  type('Or');
  await wait(1900);
  type('Orsa');
  await wait(2000);
  type(' ');
  await wait(2000);
  expect(saved()).toEqual([]);

  type('Mora');
  await wait(2000);
  type('Orsa');
  await wait(2000);
  // rename answers false for "Lost", so the stored name counts as unknown and "Orsa" is sent once
  // more after it.
  type('Lost');
  await wait(2000);
  type('Orsa');
  await wait(2000);
  type('Älvdalen');
  unmount();
  await wait(0);
  expect(saved()).toEqual(['Mora', 'Orsa', 'Lost', 'Orsa', 'Älvdalen']);
});

it('saves at once when the app is left, which a phone may end then', async () => {
  const rename = jest.fn(async () => true);
  render(<SavedName isMine label="Name" name="Orsa" rename={rename} />);
  type('Mora');
  const isHidden = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  isHidden.mockRestore();
  await wait(0);
  expect(rename.mock.calls).toEqual([['Mora']]);
  // The pause that was running must not send the name a second time.
  await wait(5000);
  expect(rename).toHaveBeenCalledTimes(1);
});

it('follows a change from another phone, but not under the fingers of its owner', async () => {
  const rename = jest.fn(async () => true);
  const named = (name: string) => <SavedName isMine label="Name" name={name} rename={rename} />;
  const { rerender } = render(named('Orsa'));
  const shown = () => screen.getByRole<HTMLInputElement>('textbox').value;

  rerender(named('Mora'));
  expect(shown()).toBe('Mora');
  type('Älvdalen');
  // "Älvdalen" is typed but not saved yet, so the new prop is ignored and the typed name is sent
  // after its pause.
  rerender(named('Rättvik'));
  expect(shown()).toBe('Älvdalen');
  await wait(2000);
  expect(rename.mock.calls).toEqual([['Älvdalen']]);
});
