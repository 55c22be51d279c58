import type { OnWheel } from './wheel.types';

/** Fingers do it all here. */
export const onWheel: OnWheel = () => () => undefined;
