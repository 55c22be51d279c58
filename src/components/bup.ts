/** Marks changes that belong together; React draws once for all that happen in one go. */
export const bup = (change: () => void) => change();
