import { createSignal } from '../../resources/utils/createSignal';

type Flow = {
  /** The tracker's. */
  imei: string;
  /** The user has left before the payment sheet or the store could open. */
  isLeft: boolean;
};

/** One order at a time is worked on in the whole app: nobody pays twice by a second press. */
const current = createSignal<Flow | undefined>(undefined);

/** The order that is worked on, if there is one. */
export const useFlow = current.useValue;

export const leaveFlow = () => {
  const flow = current.get();
  if (flow) flow.isLeft = true;
};

export const isFlowLeft = () => Boolean(current.get()?.isLeft);

/** Does nothing while another order is worked on. */
export const runAlone = async <Result>(imei: string, work: () => Promise<Result>) => {
  if (current.get()) return;
  current.set({ imei, isLeft: false });
  try {
    return await work();
  } finally {
    current.set(undefined);
  }
};
