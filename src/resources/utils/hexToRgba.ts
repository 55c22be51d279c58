/**
 * Turns a hex colour of three or six digits into rgba() text and throws on anything else.
 */
export const hexToRgba = (hex: string, alpha: number | string = 0.5) => {
  if (!/^#([\da-f]{3}|[\da-f]{6})$/i.test(hex)) throw new Error('Bad Hex');
  const digits = hex.length === 4 ? hex.replace(/[\da-f]/gi, '$&$&') : hex;
  const parts = [1, 3, 5].map(at => Number.parseInt(digits.slice(at, at + 2), 16));
  return `rgba(${[...parts, alpha].join(',')})`;
};
