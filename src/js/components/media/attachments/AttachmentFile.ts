import { action, makeObservable, observable } from 'mobx';

/** A file that the platform keeps, and its copy on the device. */
export interface AttachmentRecord {
  /** Its id at the platform. */
  id: string;
  extension: string;
  link: string;
  /** The path of the copy. */
  path: string;
}

/** A file while it is downloaded, and afterwards. */
export class AttachmentFile implements AttachmentRecord {
  readonly id: string;
  readonly link: string;
  readonly extension: string;
  path: string;
  error = false;
  loading = false;
  progress: number | undefined = undefined;

  constructor({ id, link, extension, path }: AttachmentRecord) {
    this.id = id;
    this.link = link;
    this.extension = extension;
    this.path = path;
    makeObservable(this, {
      path: observable,
      error: observable,
      loading: observable,
      progress: observable,
      setPath: action,
      setLoading: action,
      setError: action,
      setProgress: action,
    });
  }

  setPath(path: string) {
    this.path = path;
  }

  setLoading(loading: boolean) {
    this.loading = loading;
  }

  setError(error: boolean) {
    this.error = error;
  }

  setProgress(progress: number) {
    this.progress = progress;
  }
}
