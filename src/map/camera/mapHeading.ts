import { createSignal } from '../../resources/utils/createSignal';

/** What is up on the screen since the map last came to rest: degrees clockwise from north. */
export const mapHeading = createSignal(0);
