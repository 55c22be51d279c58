/**
 * Accepts texts only; parseFloat turns down blank ones, which Number reads as 0.
 */
export const isNumeric = (value: unknown) =>
  typeof value === 'string' &&
  !Number.isNaN(Number(value)) &&
  !Number.isNaN(Number.parseFloat(value));
