import type { Step } from '../store/types';

/** A creation that may have got no answer: the name that was sent, and what was there before. */
export type Attempt = { name: string; known: number[] };

type Way<Made> = {
  /** Gives the new id, or true where the backend doesn't tell it. */
  create: (name: string) => Step<Promise<Made | false>>;
  read: () => Step<Promise<{ id: number; name: string }[] | false>>;
};

/**
 * Creates something with a name and gives its id. What an earlier try has created without an answer
 * is not created again; while nobody can tell, nothing is.
 */
export const createOnce =
  <Made extends number | true>(
    { create, read }: Way<Made>,
    attempt: Attempt,
    earlier?: Attempt,
  ): Step<Promise<Made | number | undefined>> =>
  async dispatch => {
    const find = async ({ name, known }: Attempt) => {
      const all = await dispatch(read());
      return all && (all.find(one => one.name === name && !known.includes(one.id)) ?? null);
    };
    const arrived = earlier ? await find(earlier) : null;
    if (arrived !== null) return arrived ? arrived.id : undefined;
    const id = await dispatch(create(attempt.name));
    if (id !== false) return id;
    return ((await find(attempt)) || undefined)?.id;
  };
