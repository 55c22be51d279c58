/** Whether dark marks are the readable ones on this colour ("#rrggbb"). */
export const isLight = (colour: string) => {
  const [red, green, blue] = [1, 3, 5].map(at => Number.parseInt(colour.slice(at, at + 2), 16));
  return red * 0.299 + green * 0.587 + blue * 0.114 > 150;
};
