import { getAssetInfoAsync } from 'expo-media-library/legacy';

const LIBRARY = 'ph://';

/**
 * Only pictures can be drawn from an address of iOS's photo library; to be sent, a photo needs a path. It has none when
 * it lies in the cloud and cannot be fetched, and an upload of such an address would never end.
 */
export async function localPath(uri: string): Promise<string> {
  if (!uri.startsWith(LIBRARY)) return uri;
  const { localUri } = await getAssetInfoAsync(uri.slice(LIBRARY.length));
  if (!localUri) throw new Error('The photo is not on the phone');
  return localUri;
}
