import { setBackgroundGeoLocationActive } from '../account/setters';
import { describeFailure } from '../api/backendCall';
import { log } from '../api/log';
import { backgroundLocation } from '../platform/backgroundLocation';
import type { Step } from '../store/types';

/** These texts are English in every language. */
const title = 'Tracking service activated';

const modes = {
  on: {
    inBackground: true,
    notification: {
      title,
      text: 'Tovisk is getting your location in the background',
      sticky: true,
    },
  },
  off: {
    inBackground: false,
    notification: {
      title,
      text: 'Tovisk is getting your location while the app is open',
      sticky: false,
    },
  },
};

/** Whether tracking goes on while the app is closed. Stored even when the phone refuses it. */
export const setBackgroundGeoLocation =
  (active: boolean): Step<Promise<void>> =>
  async dispatch => {
    const mode = active ? 'on' : 'off';
    await backgroundLocation.setMode(modes[mode]).catch(failure => {
      const method = `on setConfig BGG ${mode.toUpperCase()}`;
      dispatch(log({ method, error: describeFailure(failure) }));
    });
    dispatch(setBackgroundGeoLocationActive(active));
  };
