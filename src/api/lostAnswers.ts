import type { Step } from '../store/types';

/**
 * What has gone out to be created, at each try, and the ids of what was there before the first one.
 * Without them an earlier try is always looked for: then `isSame` alone has to tell.
 */
export type Attempts<Sent> = { sent: Sent[]; known?: number[] };

/** With one more try. `listed` is what the phone knows to be there. */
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
  /** Gives the new id, or true where the backend doesn't tell it. */
  create: (values: Sent) => Step<Promise<Made | false>>;
  read: () => Step<Promise<Entry[] | false>>;
  /** Whether this is what was sent; as a rule the name tells. */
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

/** When a removal got no good answer, the list tells whether only the answer was lost. */
export const isGone =
  (list: Step<Promise<{ id: number }[] | false>>, goneId: number): Step<Promise<boolean>> =>
  async dispatch => {
    const left = await dispatch(list);
    return left !== false && left.every(({ id }) => id !== goneId);
  };

/** The same for people who were added to something: the list tells whether all of them are in it. */
export const areThere =
  (list: Step<Promise<{ id: number }[] | false>>, addedIds: number[]): Step<Promise<boolean>> =>
  async dispatch => {
    const all = await dispatch(list);
    return all !== false && addedIds.every(added => all.some(({ id }) => id === added));
  };
