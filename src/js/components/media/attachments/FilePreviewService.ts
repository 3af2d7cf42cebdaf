import { files, isShownInside, type OpenedFile } from '@/platform/files';
import { toDocumentModalize } from '../openers';

export class FilePreviewService {
  /** Shows a file of the device. Rejects when nothing could show it. */
  static async openFile({ name, path, mime }: OpenedFile): Promise<void> {
    const file = { path, mime, name: name || /([^/]+)\.\w+$/.exec(path)?.[1] };
    // The system refuses a copy that has been deleted.
    if (isShownInside(path) && (await files.has(path))) await toDocumentModalize(file);
    else await files.open(file);
  }
}
