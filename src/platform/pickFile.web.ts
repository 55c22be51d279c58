/*
 * Opens the browser's file dialog and gives the first file an object URL, which holds its data
 * until revoked.
 */
import { chooseFiles } from './chooseFiles.web';
import type { PickFile } from './pickFile.types';

export const pickFile: PickFile = async (kinds = []) => {
  const [file] = await chooseFiles({ accept: kinds.join() });
  return (
    file && { uri: URL.createObjectURL(file), name: file.name, type: file.type, size: file.size }
  );
};
