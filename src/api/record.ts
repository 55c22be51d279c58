/**
 * Says what the backend sends, once for the compiler and for the reply itself. A feature's
 * `records.ts` describes a record and takes the type from it:
 *
 *   export const teamRecord = record({ id: number, name: text, photo: optional(text) });
 *   export type TeamRecord = Described<typeof teamRecord>;
 *
 * `backendRead` and `backendCall` hand on only what fits: an entry of a list that lacks a member, or
 * has one of another kind, is left out; for an `optional` member only that member is missing.
 */

/**
 * Gives a fitting value back as it is, one that can be mended as a mended copy, and any other as
 * nothing.
 */
export type Kind<Value> = (given: unknown, leftOut?: unknown[]) => Value | undefined;

type Optional<Value> = Kind<Value> & { isOptional: true };
type Members = Record<string, Kind<unknown>>;
type OptionalIn<Names extends Members> = {
  [Name in keyof Names]: Names[Name] extends { isOptional: true } ? Name : never;
}[keyof Names];
type Both<Required, Possible> = {
  [Name in keyof (Required & Possible)]: (Required & Possible)[Name];
};

export type Described<Of> = Of extends Kind<infer Value> ? Value : never;

type RecordOf<Names extends Members> = Both<
  { [Name in Exclude<keyof Names, OptionalIn<Names>>]: Described<Names[Name]> },
  { [Name in OptionalIn<Names>]?: Described<Names[Name]> }
>;

const isRecord = (given: unknown): given is Record<string, unknown> =>
  typeof given === 'object' && given !== null && !Array.isArray(given);

/** A number, or a text that holds one: the backend writes some ids as texts. */
export const number: Kind<number> = given => {
  if (typeof given === 'number') return Number.isFinite(given) ? given : undefined;
  const value = typeof given === 'string' && given.trim() ? Number(given) : Number.NaN;
  return Number.isFinite(value) ? value : undefined;
};

export const between =
  (least: number, most: number): Kind<number> =>
  given => {
    const value = number(given);
    return value !== undefined && value >= least && value <= most ? value : undefined;
  };

/** Degrees. A map can show nothing beyond these limits. */
export const place = { latitude: between(-90, 90), longitude: between(-180, 180) };

export const text: Kind<string> = given => {
  if (typeof given === 'string') return given;
  return typeof given === 'number' ? String(given) : undefined;
};

/** True and false, or 1 and 0. */
export const flag: Kind<boolean> = given => {
  if (typeof given === 'boolean') return given;
  const value = number(given);
  return value === 0 || value === 1 ? value === 1 : undefined;
};

/** One of a few texts. */
export const oneOf =
  <Text extends string>(...texts: readonly Text[]): Kind<Text> =>
  given =>
    texts.includes(given as Text) ? (given as Text) : undefined;

export const anything: Kind<unknown> = given => given;

/** A record of which the members are not known. */
export const anyRecord: Kind<Record<string, unknown>> = given =>
  isRecord(given) ? given : undefined;

/** Puts `instead` in the place of a value that is missing or of another kind. */
export const orElse =
  <Value>(kind: Kind<Value>, instead: Value): Kind<Value> =>
  (given, leftOut) =>
    kind(given, leftOut) ?? instead;

export const optional = <Value>(kind: Kind<Value>): Optional<Value> =>
  Object.assign<Kind<Value>, { isOptional: true }>((given, leftOut) => kind(given, leftOut), {
    isOptional: true,
  });

/** Entries that don't fit are left out. */
export const list =
  <Item>(item: Kind<Item>): Kind<Item[]> =>
  (given, leftOut) => {
    if (!Array.isArray(given)) return undefined;
    let kept: Item[] | undefined;
    for (let index = 0; index < given.length; index++) {
      const entry = given[index];
      const fitting = item(entry, leftOut);
      if (fitting !== entry) kept ??= given.slice(0, index);
      if (fitting === undefined) leftOut?.push(entry);
      else kept?.push(fitting);
    }
    return kept ?? given;
  };

/** A record that holds something for each id; what doesn't fit is left out. */
export const byId =
  <Value>(kind: Kind<Value>): Kind<Record<string, Value>> =>
  given => {
    if (!isRecord(given)) return undefined;
    const fitting = Object.entries(given).map(([id, value]) => [id, kind(value)] as const);
    return Object.fromEntries(
      fitting.filter((entry): entry is readonly [string, Value] => entry[1] !== undefined),
    );
  };

// Loops of the plainest kind: a refresh has a hundred thousand points.
const describe = <Names extends Members>(members: Names, keepsOthers: boolean) => {
  const names = Object.keys(members);
  const kinds = Object.values(members);
  const hasOthers = (given: object) => {
    for (const name in given) if (!Object.hasOwn(members, name)) return true;
    return false;
  };

  const describedIn: Kind<RecordOf<Names>> = (given, leftOut) => {
    if (!isRecord(given)) return undefined;
    let read = keepsOthers || !hasOthers(given) ? given : {};
    for (let index = 0; index < names.length; index++) {
      const name = names[index];
      const kind = kinds[index];
      const fitting = kind(given[name], leftOut);
      if (fitting === undefined && !('isOptional' in kind)) return undefined;
      if (fitting === read[name]) continue;
      if (read === given) read = { ...given };
      read[name] = fitting;
    }
    return read as RecordOf<Names>;
  };
  return describedIn;
};

/** Members that are not described are left out: the app might take them for some of its own. */
export const record = <Names extends Members>(members: Names) => describe(members, false);

/**
 * As `record`, but members that are not described stay as they are: for records whose members'
 * names are not known here.
 */
export const openRecord = <Names extends Members>(
  members: Names,
): Kind<RecordOf<Names> & Record<string, unknown>> => describe(members, true);

/** A record of which any member may be missing. */
export const partial = <Names extends Members>(members: Names) =>
  record(
    Object.fromEntries(
      Object.entries(members).map(([name, kind]) => [name, optional(kind)]),
    ) as unknown as { [Name in keyof Names]: Optional<Described<Names[Name]>> },
  );
