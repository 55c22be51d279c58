import type { Kind } from '../api/record';

type Members = Record<string, unknown>;

export type MemberKinds = Readonly<Record<string, Kind<unknown> | undefined>>;

/** A phone's storage turns what is not a number into null. */
const kindOf = (value: unknown) => {
  if (Array.isArray(value)) return 'list';
  return value === null || Number.isNaN(value) ? 'undefined' : typeof value;
};

/** Members that start empty or as a flag may hold anything later; the others keep their kind. */
const like =
  (initial: unknown): Kind<unknown> =>
  given => {
    const [before, now] = [kindOf(initial), kindOf(given)];
    const mayBeAnything = before === 'undefined' || before === 'boolean';
    if (before !== now && !mayBeAnything) return undefined;
    // A record inside: the sizes of the markers, say, of which there may be more by now.
    return before === 'object' && now === 'object'
      ? { ...(given as Members), ...restoreSlice(initial as Members, given) }
      : given;
  };

/**
 * Lays a stored slice over the slice as it starts, member by member: members that are new since it
 * was stored keep their initial value, and so do those whose stored value is of the wrong kind.
 */
export const restoreSlice = <Slice extends object>(
  initial: Slice,
  stored: unknown,
  kinds: MemberKinds = {},
): Slice => {
  if (kindOf(stored) !== 'object') return initial;
  const sound = Object.entries(stored as Members).flatMap(([member, value]) => {
    if (!Object.hasOwn(initial, member)) return [];
    const fitting = (kinds[member] ?? like(initial[member as never]))(value);
    return fitting === undefined ? [] : [[member, fitting]];
  });
  return { ...initial, ...Object.fromEntries(sound) };
};
