export { convertCameraRollLibraryPhotoToTFile } from './convertCameraRollLibraryPhotoToTFile';
export { MediaService } from './MediaService';
export { handOver } from './pickFiles';
export { useCameraRoll } from './useCameraRoll';
export { useFilePicker } from './useFilePicker';
