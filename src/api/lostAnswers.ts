import type { Step } from '../store/types';

/**
 * What each try has sent to be created, and the ids that were there before the first try. Without
 * these ids, `isSame` alone has to tell whether an earlier try has worked.
 */
export type Attempts<Sent> = { sent: Sent[]; known?: number[] };

/** Adds this try to the earlier ones. `listed` is what the phone knows to be on the backend. */
export const nextAttempts = <Sent>(
  earlier: Attempts<Sent> | undefined,
  wanted: Sent,
  listed: { id: number }[],
): Attempts<Sent> => ({
  sent: [...(earlier?.sent ?? []), wanted],
  known: earlier?.known ?? listed.map(({ id }) => id),
});

type Named = { id: number; name: string };

type Way<Sent, Made, Entry> = {
  /** Gives the new id, or true where the backend doesn't tell the id. */
  create: (values: Sent) => Step<Promise<Made | false>>;
  read: () => Step<Promise<Entry[] | false>>;
  /** Whether the listed entry is what was sent. Without this function the names are compared. */
  isSame?: (entry: Entry, sent: Sent) => boolean;
};

/**
 * Creates the last of what was sent and gives its id, and `as` what it was made. What an earlier try
 * has created without an answer is not created again; while nobody can tell, nothing is.
 */
export const createOnce =
  <Sent extends { name: string }, Made extends number | true, Entry extends Named>(
    { create, read, isSame = (entry, { name }) => entry.name === name }: Way<Sent, Made, Entry>,
    { sent, known }: Attempts<Sent>,
  ): Step<Promise<{ id: Made | number; as: Sent } | undefined>> =>
  async dispatch => {
    const find = async () => {
      const all = await dispatch(read());
      if (!all) return;
      for (const as of sent) {
        const made = all.find(entry => isSame(entry, as) && !known?.includes(entry.id));
        if (made) return { id: made.id, as };
      }
      return null;
    };
    const arrived = sent.length > 1 || !known ? await find() : null;
    if (arrived !== null) return arrived;
    const wanted = sent[sent.length - 1];
    const id = await dispatch(create(wanted));
    return id === false ? ((await find()) ?? undefined) : { id, as: wanted };
  };

/**
 * After a removal without a good answer: true when the list no longer holds the entry, so that only
 * the answer was lost.
 */
export const isGone =
  (list: Step<Promise<{ id: number }[] | false>>, goneId: number): Step<Promise<boolean>> =>
  async dispatch => {
    const left = await dispatch(list);
    return left !== false && left.every(({ id }) => id !== goneId);
  };

/** After an addition without a good answer: true when the list holds all who were added. */
export const areThere =
  (list: Step<Promise<{ id: number }[] | false>>, addedIds: number[]): Step<Promise<boolean>> =>
  async dispatch => {
    const all = await dispatch(list);
    return all !== false && addedIds.every(added => all.some(({ id }) => id === added));
  };
