/** A file that the user has picked: a photo of the library, a new photo, or a document. */
export interface TFile {
  path: string;
  /** Its content type. */
  type: string;
  size?: number;
  /** The name under which it was picked. */
  originalName?: string;
  extension?: string;
}

/** The name of a picked file. Without one it is the last part of the path. */
export const nameOfFile = ({ originalName, path }: Pick<TFile, 'originalName' | 'path'>): string =>
  originalName || path.slice(path.lastIndexOf('/') + 1);
