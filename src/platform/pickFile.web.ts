import { chooseFiles } from './chooseFiles.web';
import type { PickFile } from './pickFile.types';

export const pickFile: PickFile = async () => {
  const [file] = await chooseFiles({ accept: '' });
  return file && { uri: URL.createObjectURL(file), name: file.name, type: file.type };
};
