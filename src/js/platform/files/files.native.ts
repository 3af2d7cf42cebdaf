import { Directory, File, Paths } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';
import { localPath } from './localPath';
import type { Files } from './types';

/** The viewer is another app: it may read the file for as long as it shows it. */
const GRANT_READ = 1;

export const files: Files = {
  documentsFolder: Paths.document.uri.replace(/\/$/, ''),
  makeFolder: async (path) => new Directory(path).create({ intermediates: true, idempotent: true }),
  async removeFolder(path) {
    const folder = new Directory(path);
    if (folder.exists) folder.delete();
  },
  has: async (path) => new File(path).exists,
  async remove(path) {
    const file = new File(path);
    if (file.exists) file.delete();
  },
  async download({ url, path, headers, signal, onProgress }) {
    await File.downloadFileAsync(url, new File(path), {
      headers,
      signal,
      idempotent: true,
      onProgress: ({ bytesWritten, totalBytes }) => {
        if (totalBytes > 0) onProgress?.(bytesWritten / totalBytes);
      },
    });
  },
  async open({ path, name, mime }) {
    if (Platform.OS === 'android') {
      await startActivityAsync('android.intent.action.VIEW', {
        data: new File(path).contentUri,
        type: mime,
        flags: GRANT_READ,
      });
    } else {
      // The sheet of this system shows the file itself first.
      await shareAsync(path, { dialogTitle: name, mimeType: mime });
    }
  },
  /** The phone's client reads the file by itself while it sends it. */
  toFormPart: async ({ path, name, type }) => ({ uri: await localPath(path), name, type }) as unknown as Blob,
};
