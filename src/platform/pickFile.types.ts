export type PickedFile = {
  uri: string;
  name: string;
  type?: string;
  /** In bytes. */
  size?: number;
};

/**
 * The system's own dialog, for files of these kinds ("video/*"), or of any. Gives nothing when the user leaves it, and rejects
 * when it can't open.
 */
export type PickFile = (kinds?: string[]) => Promise<PickedFile | undefined>;
