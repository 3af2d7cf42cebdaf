export { extensionOf } from './extensionOf';
export { type AttachedFile, FileComponent } from './FileComponent';
export {
  idsOfUploaded,
  type LocalAttach,
  ObservableAttach,
  type UploadedAttach,
} from './ObservableAttach';
