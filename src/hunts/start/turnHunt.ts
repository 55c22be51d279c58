import { isStatus200Reply } from '../../api/backendCall';
import { backendSend } from '../../api/backendSend';
import { createSignal } from '../../resources/utils/createSignal';
import type { Step } from '../../store/types';
import { getHunts } from '../actions';
import { setHunts } from '../setters';

/** The hunts being started or ended. Several cards may show the same one. */
const turning = createSignal<number[]>([]);

export const useIsTurning = (huntId: number) => turning.useValue().includes(huntId);

/** The value that the hunt's `ongoing` gets. */
const goals = { start: 1, end: -1 };

const keepTurned =
  (huntId: number, ongoing: number): Step =>
  (dispatch, getState) => {
    const { hunts } = getState().huntReducer;
    dispatch(setHunts(hunts.map(hunt => (hunt.id === huntId ? { ...hunt, ongoing } : hunt))));
  };

/** Starts or ends a hunt. Without a good answer the list of hunts tells whether it was done. */
export const turnHunt =
  (way: keyof typeof goals, huntId: number): Step<Promise<boolean>> =>
  async dispatch => {
    turning.set([...turning.get(), huntId]);
    const isAccepted = await dispatch(
      backendSend({
        method: `${way}Hunt`,
        path: `hunts/${way}/${huntId}?timestamp=${encodeURI(new Date().toUTCString())}`,
        accepts: isStatus200Reply,
        into: () => keepTurned(huntId, goals[way]),
      }),
    );
    const listing = dispatch(getHunts());
    const hunts = !isAccepted && (await listing);
    turning.set(turning.get().filter(id => id !== huntId));
    const isTurned = ({ id, ongoing }: { id: number; ongoing: number }) =>
      id === huntId && Math.sign(ongoing) === goals[way];
    return isAccepted || (hunts || []).some(isTurned);
  };
