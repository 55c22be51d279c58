import { createSignal } from '../../resources/utils/createSignal';

/** The direction that was up when the map last came to rest: degrees clockwise from north. */
export const mapHeading = createSignal(0);
