/*
 * Opens the system's document dialog and passes on the first file; a cancelled dialog has null
 * assets, hence the empty list.
 */
import { getDocumentAsync } from 'expo-document-picker';
import type { PickFile } from './pickFile.types';

export const pickFile: PickFile = async kinds => {
  const [file] = (await getDocumentAsync({ type: kinds })).assets ?? [];
  return file && { uri: file.uri, name: file.name, type: file.mimeType, size: file.size };
};
