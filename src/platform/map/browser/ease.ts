/** How far a move is after a share of its time: gentle at both ends. */
export const ease = (share: number) => share * share * (3 - 2 * share);

/** The same curve as a CSS timing function. */
export const EASE = 'cubic-bezier(0.3333, 0, 0.6667, 1)';
