/*
 * Fetches the local address, a `blob:` one for example, and wraps the bytes in a named `File`.
 */
import type { UploadPart } from './uploadPart.types';

export const uploadPart: UploadPart = async ({
  uri,
  filename,
  fileName = filename,
  name = fileName,
  type,
}) => {
  const content = await (await fetch(uri)).blob();
  // A given `type` wins over the one that the fetched content reports; "file" stands in for a
  // missing name.
  return new File([content], name ?? 'file', { type: type ?? content.type });
};
