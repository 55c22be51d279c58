/** Files that come from the backend to stay on the phone. */
export type Downloads = {
  /** Hears which share has come, from 0 to 1. Gives where the file lies, and rejects when it doesn't come. */
  fetch: (url: string, name: string, onProgress?: (share: number) => void) => Promise<string>;
  /** Puts a fetched picture among the phone's photos. */
  savePhoto: (uri: string, name: string) => Promise<void>;
  /**
   * Keeps a fetched file where its user finds it again. False when he leaves the question where, and on an
   * iPhone, which doesn't tell what he has done with it.
   */
  save: (uri: string, name: string) => Promise<boolean>;
  /** Shows a fetched file in another app. */
  open: (uri: string) => Promise<void>;
  /** Leaves only what was saved. */
  forgetAll: () => void;
};
