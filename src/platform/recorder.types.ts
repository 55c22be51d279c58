/** The phone's microphone. One recording at a time. */
export type Recorder = {
  /** Rejects when there is nothing to record with. */
  start: () => Promise<void>;
  /** Gives where the recording lies; nothing when none was under way. */
  stop: () => Promise<string | undefined>;
};
