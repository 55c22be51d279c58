import { viewDocument } from '@react-native-documents/viewer';
import { File } from 'expo-file-system';
import {
  cacheDirectory,
  createDownloadResumable,
  deleteAsync,
  getContentUriAsync,
  makeDirectoryAsync,
} from 'expo-file-system/legacy';
import { ResultCode, startActivityAsync } from 'expo-intent-launcher';
import { Asset } from 'expo-media-library';
import { shareAsync } from 'expo-sharing';
import type { Downloads } from './downloads.types';
import { platformName } from './platformName';

const types: Record<string, string> = {
  pdf: 'application/pdf',
  mp3: 'audio/mpeg',
  m4a: 'audio/mp4',
  wav: 'audio/wav',
  mp4: 'video/mp4',
  mov: 'video/quicktime',
};

const typeOf = (name: string) => types[name.split('.').at(-1)?.toLowerCase() ?? ''] ?? '*/*';

const all = `${cacheDirectory}downloads/`;

/** Lets the other app read a file that belongs to this one. */
const GRANT_READING = 1;

/** Android's own dialog, which opens at the downloads. */
const askWhere = async (name: string) => {
  const { resultCode, data } = await startActivityAsync('android.intent.action.CREATE_DOCUMENT', {
    category: 'android.intent.category.OPENABLE',
    type: typeOf(name),
    extra: { 'android.intent.extra.TITLE': name },
  });
  return resultCode === ResultCode.Success ? data : undefined;
};

export const downloads: Downloads = {
  fetch: async (url, name, onProgress) => {
    // A folder for this download alone, as the same file may be on its way twice.
    const folder = `${all}${Date.now()}/`;
    await makeDirectoryAsync(folder, { intermediates: true });
    const task = createDownloadResumable(url, folder + name, {}, progress => {
      const { totalBytesWritten, totalBytesExpectedToWrite } = progress;
      if (totalBytesExpectedToWrite > 0)
        onProgress?.(totalBytesWritten / totalBytesExpectedToWrite);
    });
    const file = await task.downloadAsync();
    if (file?.status !== 200) throw new Error(`The download has ended with ${file?.status}`);
    return file.uri;
  },
  savePhoto: async uri => {
    await Asset.create(uri);
  },
  save: async (uri, name) => {
    if (platformName() === 'ios') {
      await shareAsync(uri);
      return false;
    }
    const place = await askWhere(name);
    if (!place) return false;
    await new File(place).write(await new File(uri).bytes());
    return true;
  },
  open: async uri => {
    if (platformName() === 'ios') {
      // Another app may know what the phone's own viewer can't show.
      await viewDocument({ uri }).catch(() => shareAsync(uri));
      return;
    }
    await startActivityAsync('android.intent.action.VIEW', {
      data: await getContentUriAsync(uri),
      type: typeOf(uri),
      flags: GRANT_READING,
    });
  },
  forgetAll: () => {
    deleteAsync(all, { idempotent: true }).catch(() => undefined);
  },
};
