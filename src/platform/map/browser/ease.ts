/** How far a move is after a share of its time: gentle at both ends. */
export const ease = (share: number) => share * share * (3 - 2 * share);
