/** Keeps plain values (records, lists, texts, numbers) without a small size limit. */
export type KeyValueStorage = {
  read: (key: string) => Promise<unknown>;
  write: (key: string, value: unknown) => Promise<void>;
  remove: (key: string) => Promise<void>;
};
