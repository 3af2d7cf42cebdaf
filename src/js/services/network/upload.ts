import type { FetchErrorRecord } from './FetchErrorRecord';

export interface UploadOptions {
  method?: string;
  headers?: Record<string, string>;
  body?: XMLHttpRequestBodyInit | null;
  /** Gets the part that is sent, from 0 to 1. */
  onProgress?: (part: number) => void;
  /** Gets, once, the function that aborts this upload. */
  cancelRequest?: (abort: () => void) => void;
}

const cancelled: FetchErrorRecord = { status: 0, message: 'Cancel request' };

/** Statuses whose replies may not have a body. */
const EMPTY = new Set([204, 205, 304]);

function readReply(transfer: XMLHttpRequest, url: string) {
  const { status, statusText, responseText } = transfer;
  const reply = new Response(EMPTY.has(status) ? null : responseText, { status, statusText });
  // A reply that is put together by hand does not know where it came from.
  Object.defineProperty(reply, 'url', { value: url });
  return reply;
}

/** Sends a file and tells how far it is, which `fetch` does not. */
export function startUpload(url: string, options: UploadOptions) {
  const { method = 'GET', headers = {}, body, onProgress, cancelRequest } = options;
  const transfer = new XMLHttpRequest();
  let isCancelled = false;
  const abort = () => {
    isCancelled = true;
    transfer.abort();
  };
  const reply = new Promise<Response>((resolve, reject) => {
    transfer.open(method, url);
    cancelRequest?.(abort);
    for (const [name, value] of Object.entries(headers)) transfer.setRequestHeader(name, value);
    if (onProgress) transfer.upload.onprogress = ({ loaded, total }) => onProgress(loaded / total);
    transfer.onreadystatechange = () => {
      if (transfer.readyState !== XMLHttpRequest.DONE) return;
      // A lost connection looks the same.
      if (transfer.status === 0) reject(isCancelled ? cancelled : { ...cancelled, unanswered: true });
      else resolve(readReply(transfer, url));
    };
    transfer.onerror = () => reject(new TypeError('Failed to fetch'));
    transfer.send(body);
  });
  return { abort, reply };
}
