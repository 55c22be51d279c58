type CrashUser = { id: string; email: string };

let user: CrashUser | undefined;

/** Knows whom a crash has hit. A crash-reporting package would be told here as well. */
export const crashService = {
  setUser: (id: string, email: string) => {
    user = { id, email };
  },
  user: () => user,
};
