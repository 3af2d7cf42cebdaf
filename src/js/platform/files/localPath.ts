import { File, Paths } from 'expo-file-system';
import { copyAsync } from 'expo-file-system/legacy';

const LIBRARY = 'ph://';

let copies = 0;

/**
 * An iPhone shows the photos of its library, but does not let an app read their files. To upload one it is
 * copied, if need be from the cloud. The copy is deleted when the upload ends.
 */
export async function localPath(uri: string, name: string, ended: AbortSignal): Promise<string> {
  if (!uri.startsWith(LIBRARY)) return uri;
  // The system derives the file's type from its extension, and overwrites no existing file.
  const ending = /\.\w+$/.exec(name)?.[0] ?? '';
  const copy = new File(Paths.cache, `photo-${Date.now()}-${++copies}${ending}`);
  const remove = () => {
    if (copy.exists) copy.delete();
  };
  ended.addEventListener('abort', remove);
  await copyAsync({ from: uri, to: copy.uri });
  if (!ended.aborted) return copy.uri;
  // The user has signed out, and promises of an ended session never settle.
  remove();
  return new Promise(() => {});
}
