/** Called at the end of a swipe: where the pointer comes up, nothing is pressed. */
export type SkipClick = () => void;
