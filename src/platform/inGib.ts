/** Wraps a function that reads a number of bytes: the new one gives GiB. */
export const inGib = (read: () => Promise<number>) => async () =>
  Math.round(((await read()) / 2 ** 30) * 100) / 100;
