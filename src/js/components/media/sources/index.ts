export { convertCameraRollLibraryPhotoToTFile } from './convertCameraRollLibraryPhotoToTFile';
export { HeicConverterService } from './HeicConverterService';
export { MediaService } from './MediaService';
export { useCameraRoll } from './useCameraRoll';
export { useFilePicker } from './useFilePicker';
