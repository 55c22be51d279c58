import { Asset } from 'expo-media-library';

/** Pictures of an iPhone's library have an address that only the library itself can read. */
export const localFile = async (uri: string) =>
  uri.startsWith('ph://') ? new Asset(uri).getUri() : uri;
