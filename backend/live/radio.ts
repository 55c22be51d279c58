type Order = () => void;

/** How the backend reaches trackers: what one can't hear now waits until it can. */
export const createRadio = (isInReach: (trackerId: number) => boolean) => {
  const waiting = new Map<number, Order[]>();
  return {
    /** True when the tracker has heard it at once. */
    send: (trackerId: number, order: Order) => {
      if (isInReach(trackerId)) order();
      else waiting.set(trackerId, [...(waiting.get(trackerId) ?? []), order]);
      return isInReach(trackerId);
    },
    withdraw: (trackerId: number) => waiting.delete(trackerId),
    deliver: () => {
      for (const [trackerId, orders] of [...waiting].filter(([id]) => isInReach(id))) {
        waiting.delete(trackerId);
        for (const order of orders) order();
      }
    },
  };
};
