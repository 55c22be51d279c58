export type Shared = { isShared: boolean; activityType: string };

/** The system's share sheet for a text; tells by which way it went out, when the phone says so. */
export type Share = (content: { title?: string; message: string }) => Promise<Shared>;
