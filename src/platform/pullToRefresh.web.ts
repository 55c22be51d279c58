import type { PullToRefresh } from './pullToRefresh.types';

/** Browsers don't know the gesture, and what stands for it there would turn the list round once more. */
export const pullToRefresh: PullToRefresh = () => undefined;
