/**
 * What a file of routes keeps, for each backend (`Model`) or for each user (`Account`). `create` gives
 * the first state, and runs when somebody first asks for it. Other files, and browser tests, import the
 * function that comes back and read or change the very same state:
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
