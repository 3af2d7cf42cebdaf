import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { getAssetsAsync, MediaType, SortBy } from 'expo-media-library/legacy';
import { Platform } from 'react-native';
import { mimeByName } from '@/platform/files';
import { ACCESS_DENIED, type Gallery } from './types';

const extensionOf = (name: string) => /\.(\w+)$/.exec(name)?.[1]?.toLowerCase();

export const gallery: Gallery = {
  async getPhotos({ first, after }) {
    const page = await getAssetsAsync({
      first,
      after,
      mediaType: MediaType.photo,
      sortBy: [[SortBy.creationTime, false]],
    }).catch((failure) => {
      throw String(failure?.code).includes('PERMISSION') ? { code: ACCESS_DENIED } : failure;
    });
    return {
      photos: page.assets.map(({ uri, filename }) => ({
        type: Platform.OS === 'android' ? mimeByName(filename) : 'image',
        image: { uri, filename, extension: extensionOf(filename) },
      })),
      hasNextPage: page.hasNextPage,
      endCursor: page.endCursor,
    };
  },
  async toJpeg(path) {
    const picture = await ImageManipulator.manipulate(path).renderAsync();
    const { uri } = await picture.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
    return { path: uri, size: new File(uri).size };
  },
};
