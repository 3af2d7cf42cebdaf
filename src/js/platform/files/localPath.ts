import { getAssetInfoAsync } from 'expo-media-library/legacy';

const LIBRARY = 'ph://';

/** Only pictures can be drawn from an address of iOS's photo library; to be sent, a photo needs a path. */
export async function localPath(uri: string): Promise<string> {
  if (!uri.startsWith(LIBRARY)) return uri;
  const { localUri } = await getAssetInfoAsync(uri.slice(LIBRARY.length));
  return localUri ?? uri;
}
