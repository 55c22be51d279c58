import type { SkipClick } from './skipClick.types';

/** A finger that swipes on a phone presses nothing. */
export const skipClick: SkipClick = () => undefined;
