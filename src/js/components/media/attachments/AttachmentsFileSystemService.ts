import { platformHeaders } from '@/base/avatar';
import { files } from '@/platform/files';
import { copiesDatabase, copiesFolder, removeCopies } from '@/services/attachmentCopies';
import { getTokens, renewIfRefused } from '@/services/network';
import { onSignOut } from '@/services/session';
import { AttachmentFile, type AttachmentRecord } from './AttachmentFile';

type Wanted = Omit<AttachmentRecord, 'path'>;

/** Both parts of the file name come from the platform: this prevents path traversal. */
const plain = (text: string) => text.replace(/[^\w.+-]/g, '');

/** The headers for a file, with an unexpired token. */
async function getHeaders(link: string) {
  await getTokens();
  return platformHeaders(link);
}

/** Keeps copies of the documents that the user has opened, until sign-out. */
export class AttachmentsFileSystemService {
  readonly database = copiesDatabase<Wanted>();
  readonly folderPath: string;
  /** Replaced at sign-out: downloads still running then must leave no file behind. */
  private session = new AbortController();

  constructor(
    private device = files,
    private headersFor = getHeaders,
  ) {
    this.folderPath = copiesFolder(device);
  }

  // Arrow functions, since callers use them without their object.

  readonly makeDirectory = () => this.device.makeFolder(this.folderPath);

  readonly getFileById = (id: string): AttachmentFile | undefined => {
    const record = this.database.get(id);
    return record && this.fileOf(record);
  };

  /** Returns the existing copy, or downloads one. */
  readonly downloadFile = async ({ id, extension, link }: Wanted): Promise<AttachmentFile> => {
    const kept = this.getFileById(id);
    if (kept && (await this.device.has(kept.path))) return kept;
    const file = this.fileOf({ id, extension, link });
    file.setLoading(true);
    try {
      await this.receive(file);
      this.database.set(id, { id, extension, link });
      return file;
    } catch (failure) {
      file.setError(true);
      throw failure;
    } finally {
      file.setLoading(false);
    }
  };

  readonly clearStore = () => this.database.clearAll();

  readonly clearStoreWithDBAndFiles = async () => {
    this.session.abort();
    this.session = new AbortController();
    await removeCopies(this.device);
    await this.makeDirectory();
  };

  /** The path is not stored: an iPhone moves the app's folder with each update of the app. */
  private fileOf({ id, extension, link }: Wanted) {
    const path = `${this.folderPath}/${plain(id)}.${plain(extension)}`;
    return new AttachmentFile({ id, extension, link, path });
  }

  private async receive(file: AttachmentFile) {
    const { signal } = this.session;
    await this.makeDirectory();
    const download = async () =>
      this.device.download({
        url: file.link,
        path: file.path,
        headers: await this.headersFor(file.link),
        onProgress: (part) => file.setProgress(part),
        signal,
      });
    await download().catch(async (failure) => {
      if (!(await renewIfRefused(file.link))) throw failure;
      await download();
    });
    if (!signal.aborted) return;
    await this.device.remove(file.path);
    throw new Error('The session has ended');
  }
}

export const attachmentsFileSystemService = new AttachmentsFileSystemService();
export const useAttachmentsFileSystemService = () => attachmentsFileSystemService;
onSignOut('attachments', attachmentsFileSystemService.clearStoreWithDBAndFiles);
