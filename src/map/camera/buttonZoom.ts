import { createSignal } from '../../resources/utils/createSignal';

/** The map still changes for this long after the last press on a zoom button. */
const SETTLING_MS = 600;

/**
 * Whether a zoom button is changing the map. Drawings that each step would renew wait until the
 * change is over.
 */
export const buttonZoom = createSignal(false);

let timer: ReturnType<typeof setTimeout> | undefined;

/** To call at each press on a zoom button. */
export const startButtonZoom = () => {
  clearTimeout(timer);
  timer = setTimeout(buttonZoom.set, SETTLING_MS, false);
  buttonZoom.set(true);
};
