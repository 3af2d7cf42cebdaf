export { FileView, isShownInside } from './FileView';
export { files } from './files';
export { mimeByName } from './mimeByName';
export type { Download, Files, OpenedFile, SentFile } from './types';
