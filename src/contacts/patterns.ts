export const regExPhone = /^[+]?[(]?[0-9]{3}[)]?[-\s.]?[0-9]{3}[-\s.]?[0-9]{4,9}$/;

/** Service codes and the like, which are nobody's phone number. */
export const specialNumberRegex = /[/*#]\d+[/*#]/;

/** Adds the plus, which many leave out before a country's code. */
export const withPlus = (number: string) => (number.startsWith('+') ? number : `+${number}`);
