import type { CodeUpdateStatus } from '../device';

export interface CodeUpdateListeners {
  onStatus(status: CodeUpdateStatus): void;
  onProgress(progress: { receivedBytes: number; totalBytes: number }): void;
}
