type Members = Record<string, unknown>;

const isRecord = (value: unknown): value is Members =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

export const isEqual = (old: unknown, next: unknown) => Object.is(keepIdentity(old, next), old);

const idOf = (entry: unknown) => (isRecord(entry) ? (entry.id ?? entry.device_id) : undefined);

/** The old entry for each new one: an entry that comes or goes must not shift all the others. */
const partners = (old: unknown[], next: unknown[]) => {
  if (next.every((entry, index) => idOf(entry) === idOf(old[index]))) return old;
  const byId = new Map(old.map(entry => [idOf(entry), entry]));
  return next.map(entry => byId.get(idOf(entry)));
};

/** Points of a trail are not compared one by one: its line is drawn as a whole. */
const isPoint = (entry: unknown) =>
  isRecord(entry) &&
  'latitude' in entry &&
  Object.values(entry).every(value => typeof value !== 'object' || !value);

// Two trails are compared from their ends, where a trail changes.
const isSameLine = (old: unknown[], next: unknown[]) =>
  old.length === next.length &&
  isEqual(old.at(-1), next.at(-1)) &&
  next.every((point, index) => isEqual(old[index], point));

const keepList = (old: unknown[], next: unknown[]) => {
  if (isPoint(next[0])) return isSameLine(old, next) ? old : next;
  const previous = partners(old, next);
  const kept = next.map((entry, index) => keepIdentity(previous[index], entry));
  const isSame =
    old.length === kept.length && kept.every((entry, index) => Object.is(entry, old[index]));
  return isSame ? old : kept;
};

const keepRecord = (old: Members, next: Members) => {
  let isSame = true;
  let kept = next;
  let unseen = Object.keys(old).length;
  for (const name in next) {
    const given = next[name];
    // Numbers and texts skip the call, which would run for every number of every trail.
    const value = typeof given === 'object' ? keepIdentity(old[name], given) : given;
    if (value !== given) {
      if (kept === next) kept = { ...next };
      kept[name] = value;
    }
    isSame &&= Object.is(value, old[name]) && (value !== undefined || name in old);
    unseen -= 1;
  }
  return isSame && unseen === 0 ? old : kept;
};

/**
 * The new value, made of the old one wherever both are equal: what is drawn from a part that didn't
 * change is not drawn again.
 */
export const keepIdentity = <Value>(old: unknown, next: Value): Value => {
  if (Object.is(old, next)) return next;
  if (Array.isArray(old) && Array.isArray(next)) return keepList(old, next) as Value;
  if (isRecord(old) && isRecord(next)) return keepRecord(old, next) as Value;
  return next;
};
