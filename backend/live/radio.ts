type Order = () => void;

/** Sends orders to trackers. An order for a tracker out of reach waits until it is back. */
export const createRadio = (isInReach: (trackerId: number) => boolean) => {
  const waiting = new Map<number, Order[]>();
  return {
    /** Returns whether the tracker got the order at once. */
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
