import { AssetField, MediaType, Query, requestPermissionsAsync } from 'expo-media-library';
import type { PhotoLibrary } from './photoLibrary.types';
import { platformName } from './platformName';

const extension = (fileName: string | null) => fileName?.split('.').at(-1);

/** Android knows only of its own camera's photos when they were taken, not of those that were sent. */
const age = platformName() === 'ios' ? AssetField.CREATION_TIME : AssetField.MODIFICATION_TIME;

export const photoLibrary: PhotoLibrary = {
  newest: async count => {
    // On an iPhone the first reading asks the user by itself, but doesn't wait for his answer.
    if (platformName() === 'ios') await requestPermissionsAsync();
    const found = await new Query()
      .eq(AssetField.MEDIA_TYPE, MediaType.IMAGE)
      .orderBy({ key: age, ascending: false })
      .limit(count)
      .exeForMetadata();
    return found.map(({ id, filename, width, height }) => ({
      node: {
        image: {
          uri: id,
          width: width ?? undefined,
          height: height ?? undefined,
          fileName: filename ?? undefined,
          extension: extension(filename),
        },
      },
    }));
  },
};
