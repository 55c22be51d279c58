type Members = Record<string, unknown>;

const isRecord = (value: unknown): value is Members =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

const isEqual = (old: unknown, next: unknown) => Object.is(keepIdentity(old, next), old);

const idOf = (entry: unknown) => (isRecord(entry) ? (entry.id ?? entry.device_id) : undefined);

/** The old entry for each new one: an entry that comes or goes must not shift all the others. */
const partners = (old: unknown[], next: unknown[]) => {
  if (next.every((entry, index) => idOf(entry) === idOf(old[index]))) return old;
  const byId = new Map(old.map(entry => [idOf(entry), entry]));
  return next.map(entry => byId.get(idOf(entry)));
};

/** A row such as a trail's point: nothing inside it is worth keeping for itself. */
const isFlat = (entry: unknown) =>
  isRecord(entry) && Object.values(entry).every(value => typeof value !== 'object' || !value);

const keepList = (old: unknown[], next: unknown[]) => {
  if (isFlat(next[0])) {
    // A trail that moved on differs at its end, so the long way is only gone when nothing changed.
    const isSame =
      old.length === next.length &&
      isEqual(old.at(-1), next.at(-1)) &&
      next.every((row, index) => isEqual(old[index], row));
    return isSame ? old : next;
  }
  const previous = partners(old, next);
  const kept = next.map((entry, index) => keepIdentity(previous[index], entry));
  const isSame =
    old.length === kept.length && kept.every((entry, index) => Object.is(entry, old[index]));
  return isSame ? old : kept;
};

const keepRecord = (old: Members, next: Members) => {
  const names = Object.keys(next);
  let isSame = names.length === Object.keys(old).length;
  let kept = next;
  for (const name of names) {
    const value = keepIdentity(old[name], next[name]);
    if (!Object.is(value, next[name])) {
      if (kept === next) kept = { ...next };
      kept[name] = value;
    }
    isSame &&= Object.hasOwn(old, name) && Object.is(value, old[name]);
  }
  return isSame ? old : kept;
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
