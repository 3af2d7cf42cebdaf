import { File, Paths } from 'expo-file-system';
import { copyAsync } from 'expo-file-system/legacy';

const LIBRARY = 'ph://';

let copies = 0;

/**
 * An iPhone draws a photo of its library, but lets nobody read the file: to be sent it is copied, out of the cloud if it
 * lies there. The copy goes with its upload.
 */
export async function localPath(uri: string, name: string, ended: AbortSignal): Promise<string> {
  if (!uri.startsWith(LIBRARY)) return uri;
  // The system tells the platform a file's type by its ending, and writes over no other file.
  const ending = /\.\w+$/.exec(name)?.[0] ?? '';
  const copy = new File(Paths.cache, `photo-${Date.now()}-${++copies}${ending}`);
  const remove = () => {
    if (copy.exists) copy.delete();
  };
  ended.addEventListener('abort', remove);
  await copyAsync({ from: uri, to: copy.uri });
  if (!ended.aborted) return copy.uri;
  // Its person has signed out, and nothing of theirs ends any more.
  remove();
  return new Promise(() => {});
}
