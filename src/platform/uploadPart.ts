import { localFile } from './localFile';
import { platformName } from './platformName';
import type { UploadPart } from './uploadPart.types';

/** An iPhone's uploads take paths, not addresses. */
const path = (uri: string) => (platformName() === 'ios' ? uri.replace(/^file:\/\//, '') : uri);

export const uploadPart: UploadPart = async ({ uri, fileName, name = fileName, type }) => {
  const part = { uri: path(await localFile(uri)), name, type };
  // The phone's forms read the file itself while they send it.
  return part as unknown as Blob;
};
