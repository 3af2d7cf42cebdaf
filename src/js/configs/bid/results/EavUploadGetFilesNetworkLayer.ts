import type { EavFile } from '@/components/media';
import { API_URLS, NetworkService } from '@/services/network';
import { dayjs } from '@/utils/dates';

type FileAddress = Pick<EavFile, 'id' | 'created_at'>;

/** The files attached to a record. */
export class EavUploadGetFilesNetworkLayer extends NetworkService {
  /** A file's URL; the timestamp busts the cache. */
  static getEavFileLink({ id, created_at }: FileAddress) {
    return `${API_URLS.UPLOAD}/${id}?timestamp=${dayjs(created_at?.date).unix()}`;
  }

  getEavFiles({ alias, modelId }: { alias: string; modelId: number }) {
    return this.fetch<{ uploads: EavFile[] }>({
      url: API_URLS.UPLOAD,
      params: { model_alias: alias, model_id: modelId },
    });
  }

  getEavFile(file: FileAddress) {
    return this.fetch({ url: EavUploadGetFilesNetworkLayer.getEavFileLink(file) });
  }
}
