/** A phone's own side mounts the registered component by itself. */
export const mountApp = (_name: string) => undefined;
