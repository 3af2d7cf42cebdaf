import { File } from 'expo-file-system';
import { ImageManipulator, type ImageRef, SaveFormat } from 'expo-image-manipulator';
import { getPendingResultAsync } from 'expo-image-picker';
import { getAssetsAsync, MediaType, SortBy } from 'expo-media-library/legacy';
import { Platform } from 'react-native';
import { mimeByName } from '@/platform/files';
import { ACCESS_DENIED, type Gallery, type LibraryPhoto } from './types';

const extensionOf = (name: string) => /\.(\w+)$/.exec(name)?.[1]?.toLowerCase();

/** Photos taken with the camera while Android had ended the app to make room for it. */
let rescued: LibraryPhoto[] = [];

/** The system gives such photos only once, so they are kept until the user has attached them. */
async function rescue() {
  const result = await getPendingResultAsync().catch(() => null);
  const assets = (result && 'assets' in result && result.assets) || [];
  const photos = assets.map(({ uri, mimeType = 'image/jpeg', fileName }) => {
    const filename = fileName ?? uri;
    return { type: mimeType, image: { uri, filename, extension: extensionOf(filename) } };
  });
  rescued = [...photos, ...rescued];
  return rescued;
}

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
    const photos = page.assets.map(({ uri, filename }) => ({
      type: Platform.OS === 'android' ? mimeByName(filename) : 'image',
      image: { uri, filename, extension: extensionOf(filename) },
    }));
    return {
      photos: after ? photos : [...(await rescue()), ...photos],
      hasNextPage: page.hasNextPage,
      endCursor: page.endCursor,
    };
  },
  async forgetRescued(attached) {
    // The system may still hold photos that were not shown yet.
    const photos = await rescue();
    rescued = photos.filter((photo) => attached && !attached.includes(photo));
  },
  async toJpeg(path) {
    // Each of these objects holds the whole picture, up to 50 MB, until it is released.
    const original = ImageManipulator.manipulate(path);
    let picture: ImageRef | undefined;
    try {
      picture = await original.renderAsync();
      const { uri } = await picture.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
      return { path: uri, size: new File(uri).size };
    } finally {
      picture?.release();
      original.release();
    }
  },
};
