export const regExPhone = /^[+]?[(]?[0-9]{3}[)]?[-\s.]?[0-9]{3}[-\s.]?[0-9]{4,6}$/;

/** Service codes and the like, which nobody can be invited by. */
export const specialNumberRegex = /[/*#]\d+[/*#]/;

/** Many write a number with its country code but without the plus. */
export const withPlus = (number: string) => (number.startsWith('+') ? number : `+${number}`);
