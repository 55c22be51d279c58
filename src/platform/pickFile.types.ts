export type PickedFile = { uri: string; name: string; type?: string };

/**
 * The system's own dialog, for files of any kind. Gives nothing when the user leaves it, and rejects
 * when it can't open.
 */
export type PickFile = () => Promise<PickedFile | undefined>;
