import { whenRested } from './useSlider';

it('sends one value at a time, the last one of each pause', async () => {
  jest.useFakeTimers();
  const sent: number[] = [];
  let answer = () => {};
  const send = whenRested(value => {
    sent.push(value);
    return new Promise<void>(resolve => {
      answer = resolve;
    });
  });
  const rest = () => jest.advanceTimersByTimeAsync(1000);

  for (const value of [10, 20, 30]) send(value);
  await rest();
  expect(sent).toEqual([30]);
  // The signal is weak, and the user thinks twice meanwhile.
  for (const value of [40, 50]) {
    send(value);
    await rest();
  }
  expect(sent).toEqual([30]);
  answer();
  await rest();
  expect(sent).toEqual([30, 50]);
});
