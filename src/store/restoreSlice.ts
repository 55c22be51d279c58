type Members = Record<string, unknown>;

const isRecord = (value: unknown): value is Members =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

/** Members that start empty or as a flag may hold anything later; the others keep their kind. */
const fits = (initial: unknown, stored: unknown) => {
  if (initial === null || initial === undefined || typeof initial === 'boolean') return true;
  if (stored === null) return typeof initial !== 'object';
  return kindOf(initial) === kindOf(stored);
};

/**
 * Lays a stored slice over the slice as it starts, member by member: members that are new since it
 * was stored keep their initial value, and so do those whose stored value is of the wrong kind.
 * `changeable` names the members that change between list and record in normal use.
 */
export const restoreSlice = <Slice extends object>(
  initial: Slice,
  stored: unknown,
  changeable: readonly string[] = [],
): Slice => {
  if (!isRecord(stored)) return initial;
  const sound = Object.entries(stored).filter(([member, value]) => {
    if (!Object.hasOwn(initial, member)) return false;
    if (changeable.includes(member)) return typeof value === 'object' && value !== null;
    return fits(initial[member as keyof Slice], value);
  });
  return { ...initial, ...Object.fromEntries(sound) };
};
