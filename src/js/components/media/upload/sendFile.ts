import { files, type SentFile } from '@/platform/files';
import { API_URLS, type RequestRecord } from '@/services/network';

/** The ids under which the platform keeps what was sent. */
export interface UploadReply {
  data: number[];
}

type Send = (request: RequestRecord) => Promise<UploadReply>;

interface Upload {
  file: SentFile;
  /** Sent before the file, in this order. */
  fields: readonly (readonly [name: string, value: string])[];
  onProgress?: (part: number) => void;
  cancelRequest?: RequestRecord['cancelRequest'];
}

/** The one way in which a file reaches the platform. */
export async function sendFile(
  send: Send,
  { file, fields, onProgress, cancelRequest }: Upload,
): Promise<UploadReply> {
  const body = new FormData();
  for (const [name, value] of fields) body.append(name, value);
  await files.addTo(body, 'files[]', file);
  return send({
    url: API_URLS.UPLOAD,
    method: 'POST',
    headers: { 'Content-Type': 'multipart/form-data' },
    body,
    dontStringBody: true,
    // An empty file has no measurable progress.
    fetchProgress: onProgress && ((part) => onProgress(part || 0)),
    cancelRequest,
  });
}
