import { localFile } from './localFile';
import { platformName } from './platformName';
import type { UploadPart } from './uploadPart.types';

/** An iPhone's uploads take paths, not addresses. */
const path = (uri: string) => (platformName() === 'ios' ? uri.replace(/^file:\/\//, '') : uri);

export const uploadPart: UploadPart = async ({
  uri,
  filename,
  fileName = filename,
  name = fileName,
  type,
}) => {
  const part = { uri: path(await localFile(uri)), name, type };
  // React Native's `FormData` takes this record in place of a Blob, and reads the file while it is
  // sent.
  return part as unknown as Blob;
};
