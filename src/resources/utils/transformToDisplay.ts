const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Seconds as minutes and seconds, "01:05". */
export const transformToDisplay = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60) % 60)}:${twoDigits(seconds % 60)}`;
