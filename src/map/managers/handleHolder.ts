// biome-ignore lint/suspicious/noExplicitAny: each operation keeps the inputs that its handle names
type Operation = (...inputs: any[]) => void;

export type Manager<Handle> = Handle & { ref: Handle | null };

/**
 * Reaches a component from anywhere: its host puts the handle into `ref`, and the manager's own
 * operations pass every call on to it. Without a handle they do nothing.
 */
export const handleHolder = <Handle extends { [Name in keyof Handle]?: Operation }>(
  ...operations: (keyof Handle)[]
): Manager<Handle> => {
  const manager = { ref: null } as Manager<Handle>;
  for (const name of operations) {
    const forward: Operation = (...inputs) => manager.ref?.[name]?.(...inputs);
    Object.assign(manager, { [name]: forward });
  }
  return manager;
};
