export type CodeUpdateStatus =
  | 'checkingForUpdate'
  | 'downloadingPackage'
  | 'installingUpdate'
  | 'upToDate'
  | 'updateInstalled'
  | 'unknownError';

export interface CodeUpdateReport {
  status?: CodeUpdateStatus;
  /** Bytes, while the package is loaded. */
  progress?: { receivedBytes: number; totalBytes: number };
  /** Milliseconds before this report. */
  after?: number;
  /** The check ends as failed. */
  fails?: boolean;
}

export interface CodeUpdateListeners {
  onStatus(status: CodeUpdateStatus): void;
  onProgress(progress: { receivedBytes: number; totalBytes: number }): void;
}
