import { CameraType, launchCameraAsync, UIImagePickerPresentationStyle } from 'expo-image-picker';
import { mimeByName } from '@/platform/files';

export interface CameraOptions {
  mediaType: 'photo' | 'video';
  cameraType: 'back' | 'front';
  presentationStyle: 'fullScreen' | 'pageSheet';
  /** The quality of the compressed picture, from 0 to 1. */
  quality: number;
}

/** `uri` and `type` are missing when the camera could not hand the photo over. */
export interface CameraPhoto {
  uri?: string;
  type?: string;
  fileName?: string;
  fileSize?: number;
}

const styles = {
  fullScreen: UIImagePickerPresentationStyle.FULL_SCREEN,
  pageSheet: UIImagePickerPresentationStyle.PAGE_SHEET,
};

export const camera = {
  /** Null when the user cancels. Rejects with the camera's `code` and `message`. */
  async take(options: CameraOptions): Promise<CameraPhoto[] | null> {
    const { assets } = await launchCameraAsync({
      mediaTypes: [options.mediaType === 'photo' ? 'images' : 'videos'],
      cameraType: CameraType[options.cameraType],
      presentationStyle: styles[options.presentationStyle],
      quality: options.quality,
    });
    return (
      assets?.map(({ uri, mimeType, fileName, fileSize }) => ({
        uri,
        type: mimeType || (fileName ? mimeByName(fileName) : undefined),
        fileName: fileName ?? undefined,
        fileSize,
      })) ?? null
    );
  },
};
