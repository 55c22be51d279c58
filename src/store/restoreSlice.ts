type Members = Record<string, unknown>;
type Kind = 'list' | 'record' | 'text' | 'number' | 'flag' | 'nothing';

/** Members that change their kind in normal use, with the kinds that they take. */
export type ChangingKinds = Readonly<Record<string, readonly Kind[]>>;

const names: Record<string, Kind> = { string: 'text', number: 'number', boolean: 'flag' };

const kindOf = (value: unknown): Kind => {
  if (Array.isArray(value)) return 'list';
  if (typeof value === 'object' && value !== null) return 'record';
  return names[typeof value] ?? 'nothing';
};

/** Members that start empty or as a flag may hold anything later; the others keep their kind. */
const fits = (initial: Kind, stored: Kind) => {
  if (initial === 'nothing' || initial === 'flag') return true;
  if (stored === 'nothing') return initial === 'text' || initial === 'number';
  return initial === stored;
};

/**
 * Lays a stored slice over the slice as it starts, member by member: members that are new since it
 * was stored keep their initial value, and so do those whose stored value is of the wrong kind.
 */
export const restoreSlice = <Slice extends object>(
  initial: Slice,
  stored: unknown,
  changing: ChangingKinds = {},
): Slice => {
  if (kindOf(stored) !== 'record') return initial;
  const sound = Object.entries(stored as Members).filter(([member, value]) => {
    if (!Object.hasOwn(initial, member)) return false;
    const kind = kindOf(value);
    return changing[member]?.includes(kind) ?? fits(kindOf((initial as Members)[member]), kind);
  });
  return { ...initial, ...Object.fromEntries(sound) };
};
