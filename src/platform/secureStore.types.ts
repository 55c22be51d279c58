/** Keeps short texts where no other app and no copy of the app's files can read them. */
export type SecureStore = {
  read: (name: string) => Promise<string | null>;
  write: (name: string, text: string) => Promise<void>;
  remove: (name: string) => Promise<void>;
};
