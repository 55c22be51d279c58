import { showAlert } from './alert.web';
import type { RateInStore } from './rateInStore.types';

/** There is no store here: whoever tries the app says how it ends. */
export const rateInStore: RateInStore = () =>
  new Promise(resolve =>
    showAlert('Store', 'Rate Tovisk with five stars?', [
      { text: 'Fail', onPress: () => resolve(false) },
      { text: 'Rate', onPress: () => resolve(true) },
    ]),
  );
