/**
 * What a family of calls keeps, for each backend (`Model`) or for each user (`Account`). `create` says
 * what is there from the start; it runs when somebody first asks. Other families, and browser tests,
 * import the function that comes back and read or change the very same state:
 *
 *     export const licencesOf = createState((_owner: Account) => new Map<number, Licence>());
 *     licencesOf(user).delete(id);
 */
export const createState = <Owner extends object, State>(create: (owner: Owner) => State) => {
  const states = new WeakMap<Owner, { state: State }>();
  return (owner: Owner): State => {
    const known = states.get(owner) ?? { state: create(owner) };
    states.set(owner, known);
    return known.state;
  };
};
