import { AWS_S3 } from './config';

/** With "../" or "?" in its name a picture would lie anywhere: at a call that changes something, say. */
const leadsElsewhere = /[/\\?#]|%(2f|5c)|^(\.|%2e|\s)*$/i;

/**
 * Where the backend keeps a picture, to be drawn; nothing for one without a name. Any user may have
 * chosen the name.
 */
export const storedPicture = (folder: string, name?: string | null, host = AWS_S3) =>
  name && !leadsElsewhere.test(name) ? { uri: `${host}uploads/${folder}/${name}` } : undefined;
