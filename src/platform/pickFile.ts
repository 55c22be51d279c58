import { getDocumentAsync } from 'expo-document-picker';
import type { PickFile } from './pickFile.types';

export const pickFile: PickFile = async () => {
  const [file] = (await getDocumentAsync()).assets ?? [];
  return file && { uri: file.uri, name: file.name, type: file.mimeType };
};
