import { deviceInfo } from '@/platform/device';
import type { LibraryPhoto } from '@/platform/gallery';
import type { TFile } from '../TFile';

const lastPart = (text: string) => text.slice(text.lastIndexOf('/') + 1);

/** Android tells a photo's content type, other systems its file name. */
export function convertCameraRollLibraryPhotoToTFile({
  file: { type, image },
  system = deviceInfo.system,
}: {
  file: LibraryPhoto;
  system?: typeof deviceInfo.system;
}): TFile {
  const { uri, filename, extension, fileSize } = image;
  const file = { path: uri, size: fileSize };
  return system === 'android'
    ? { ...file, type, originalName: lastPart(uri), extension: lastPart(type) }
    : { ...file, type: `${type}/${extension}`, originalName: filename ?? uri, extension };
}
