/** Files that come from the backend to stay on the phone. */
export type Downloads = {
  /**
   * Fetches a file and gives where it lies on the phone; rejects when it doesn't come. `onProgress`
   * hears which share has come, from 0 to 1.
   */
  fetch: (url: string, name: string, onProgress?: (share: number) => void) => Promise<string>;
  /** Puts a fetched picture among the phone's photos. */
  savePhoto: (uri: string, name: string) => Promise<void>;
  /**
   * Keeps a fetched file where its user finds it again. False when he leaves the question where, and on an
   * iPhone, which doesn't tell what he has done with it.
   */
  save: (uri: string, name: string) => Promise<boolean>;
  /** Shows a fetched file, on Android in another app. */
  open: (uri: string) => Promise<void>;
  /** Deletes all fetched files but those that the user has saved. */
  forgetAll: () => void;
};
