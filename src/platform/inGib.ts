/** Reads bytes. */
export const inGib = (read: () => Promise<number>) => async () =>
  Math.round(((await read()) / 2 ** 30) * 100) / 100;
