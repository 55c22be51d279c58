/** A finger that swipes on a phone presses nothing. */
export const skipClick = () => undefined;
