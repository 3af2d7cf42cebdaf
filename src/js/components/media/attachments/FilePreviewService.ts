import { files, type OpenedFile } from '@/platform/files';

export class FilePreviewService {
  /** Shows a file of the device in the system's viewer. Rejects when nothing could show it. */
  static openFile({ name, path, mime }: OpenedFile): Promise<void> {
    return files.open({ path, mime, name: name || /([^/]+)\.\w+$/.exec(path)?.[1] });
  }
}
