/** A picture of the app, or a remote one. */
export type ImageSource = number | { uri: string };

/** Photos are shown round; the app's own pictures have their shape already. */
export const isRemote = (source?: ImageSource) => typeof source === 'object';
