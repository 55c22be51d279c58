import type { OnWheel } from './wheel.types';

/** Phones have no mouse wheel: pictures are zoomed by pinching alone. */
export const onWheel: OnWheel = () => () => undefined;
