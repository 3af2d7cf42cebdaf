/** A file that the person has picked: a photo of the phone, one just taken, or a document. */
export interface TFile {
  path: string;
  /** Its content type. */
  type: string;
  size?: number;
  /** The name under which it was picked. */
  originalName?: string;
  extension?: string;
}

/** The name of a picked file; one without is called like the last part of its path. */
export const nameOfFile = ({ originalName, path }: Pick<TFile, 'originalName' | 'path'>): string =>
  originalName || path.slice(path.lastIndexOf('/') + 1);
