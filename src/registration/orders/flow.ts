import { createSignal } from '../../resources/utils/createSignal';

/**
 * One order at a time is worked on in the whole app: nobody pays twice by a second press. "left" when its
 * user has gone before the payment sheet or the store could open.
 */
const flow = createSignal<'none' | 'open' | 'left'>('none');

export const isFlowOpen = () => flow.get() !== 'none';

/** `isFlowOpen` for a component. */
export const useIsFlowOpen = () => flow.useValue() !== 'none';

export const isFlowLeft = () => flow.get() === 'left';

export const leaveFlow = () => {
  if (isFlowOpen()) flow.set('left');
};

/** Works on an order, or does nothing while another one is worked on. */
export const runAlone = async <Result>(work: () => Promise<Result>) => {
  if (isFlowOpen()) return;
  flow.set('open');
  try {
    return await work();
  } finally {
    flow.set('none');
  }
};
