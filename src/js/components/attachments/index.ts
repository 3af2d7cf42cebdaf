export { extensionOf } from './extensionOf';
export { type AttachedFile, FileComponent } from './FileComponent';
export { idsOfUploaded, ObservableAttach, type UploadedAttach } from './ObservableAttach';
