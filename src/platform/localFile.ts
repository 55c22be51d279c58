import { Asset } from 'expo-media-library';

/**
 * On an iPhone a library picture has an address that only the library can read; this gives its
 * file.
 */
export const localFile = async (uri: string) =>
  uri.startsWith('ph://') ? new Asset(uri).getUri() : uri;
