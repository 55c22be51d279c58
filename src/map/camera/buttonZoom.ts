import { createSignal } from '../../resources/utils/createSignal';

/** Milliseconds after the last press on a zoom button in which the map still changes. */
const SETTLING = 600;

/** Whether a zoom button is at work: what would be drawn for each step waits until it is over. */
export const buttonZoom = createSignal(false);

let timer: ReturnType<typeof setTimeout> | undefined;

/** To call at each press on a zoom button. */
export const startButtonZoom = () => {
  clearTimeout(timer);
  timer = setTimeout(buttonZoom.set, SETTLING, false);
  buttonZoom.set(true);
};
