import {
  api_endpoint,
  EHttpStatus,
  NetworkService,
  type RequestOptions,
  type RequestRecord,
} from '@/services/network';
import type { GroupRecord } from './GroupActivity';

interface WrittenComment {
  text: string;
  /** Null for a comment without attachments. */
  fileIds: readonly number[] | null;
}

/** The activities and comments of one record. */
export class EavCommentsNetworkLayer extends NetworkService {
  readonly alias: string;
  readonly modelId: number;

  constructor(alias: string, modelId: number) {
    super();
    this.alias = alias;
    this.modelId = modelId;
  }

  private get record() {
    return `${encodeURIComponent(this.alias)}/${this.modelId}`;
  }

  download<Reply>(request: RequestRecord, options?: RequestOptions): Promise<Reply> {
    return this.fetch<Reply>(request, options);
  }

  fetchComment(offset: number, limit: number): Promise<{ data: GroupRecord[] }> {
    return this.download({
      url: `${api_endpoint}/stream/${this.record}/activity_group`,
      params: { offset, limit },
    });
  }

  /** Resolves with the whole group to which the comment belongs. */
  sendComment({ text, fileIds }: WrittenComment): Promise<{ data: GroupRecord }> {
    return this.download(
      {
        url: `${api_endpoint}/comments/${this.record}`,
        method: 'POST',
        body: { message: text, richValue: text, mentions: [], file_ids: fileIds },
      },
      { success_status: EHttpStatus.created },
    );
  }
}
